using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A sprite that stands in the world like a sign. It is seen from the south, where the camera is.</summary>
public sealed class WorldSprite : Renderer
{
    /// <summary>Pixels for each metre at play distance, which the picture is drawn for.</summary>
    private const float PixelsPerMetre = 80;

    [Authored(IsMain = true)] private Sprite? _sprite;
    [Authored] private float _size = 1;             // metres
    [Authored] private Color _color = Color.White;

    private readonly DrawnSheet _sheet = new();
    private bool _isStale = true;
    private int _seenAtlas;

    public Sprite? Sprite { get => _sprite; set => Change(ref _sprite, value); }
    public float Size { get => _size; set => Change(ref _size, value); }
    public Color Color { get => _color; set => Change(ref _color, value); }

    protected internal override void PlaceShapes()
    {
        var atlas = World.Platform.Sprites.Atlas;
        if (_isStale || atlas is not null && atlas.Version != _seenAtlas)
        {
            _isStale = false;
            Build();
            _seenAtlas = atlas?.Version ?? 0;
            // Shown anew, it learns its bounds from the new size.
            Hide(_sheet);
            Show(_sheet);
        }
        base.PlaceShapes();
    }

    private void Build()
    {
        var sprites = World.Platform.Sprites;
        _sheet.Mesh.Clear();
        if (_sprite is null)
            return;
        var half = new Vector2(_size / 2);
        _sheet.Mesh.AddQuad(new Rect(-half, half), sprites.Find(_sprite, _size * PixelsPerMetre), _color);
        _sheet.Texture = sprites.Atlas?.Texture;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
    }
}

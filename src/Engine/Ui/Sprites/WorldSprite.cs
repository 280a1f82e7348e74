using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A sprite in the world. Unless it is turned, it stands like a signboard and faces south, where the camera is.</summary>
public sealed class WorldSprite : AtlasRenderer
{
    [Authored(IsMain = true)] private Sprite? _sprite;
    [Authored] private float _size = 1;             // metres
    [Authored] private Color _color = Color.White;

    public Sprite? Sprite { get => _sprite; set => Change(ref _sprite, value); }
    public float Size { get => _size; set => Change(ref _size, value); }
    public Color Color { get => _color; set => Change(ref _color, value); }

    protected override Atlas? Atlas => World.Platform.Sprites.Atlas;

    protected override void Build()
    {
        if (_sprite is null)
            return;
        var half = new Vector2(_size / 2);
        Sheet.Mesh.AddQuad(new Rect(-half, half), World.Platform.Sprites.Find(_sprite, _size * PixelsPerMetre), _color);
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>A sprite that is seen only where a second one covers it.</summary>
public sealed class MaskedImage : BaseSpriteImage
{
    [Authored] private Sprite? _mask;

    private Material? _unmaskedMaterial;
    private Material? _maskedMaterial;

    public Sprite? Mask
    {
        get => _mask;
        set
        {
            _mask = value;
            MarkShape();
            MarkMaterial();
        }
    }

    // Without a sprite the mask is the picture.
    private bool IsMasked => Sprite is not null && _mask is not null;

    protected override Texture? Texture => Sprite is null && _mask is not null ? World.Platform.Sprites.Atlas?.Texture : base.Texture;

    protected override void Build(UiMesh mesh)
    {
        var place = Box.Rect;
        if (Texture is null)
        {
            mesh.AddBox(place, 0, Color);
            return;
        }
        var mask = _mask is null ? default : Find(_mask);
        var picture = Sprite is not null ? GetOuterUvRect(false) : _mask is not null ? mask : new Rect(Vector2.Zero, Vector2.One);
        mesh.AddFan(4);
        foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX])
        {
            // The material of a masked image takes Shape for a point of the mask. For other materials it is the shape of a box.
            mesh.Vertices.Add(new UiVertex
            {
                Position = place.Min + place.Size * corner,
                Texture = GetAbsoluteUvFromRelated(picture, corner),
                Shape = IsMasked ? new Vector4(GetAbsoluteUvFromRelated(mask, corner), 0, 0) : default,
                Color = Color,
            });
        }
        // The mask may have moved into another texture.
        MarkMaterial();
    }

    protected override Material? Drawn(Material? given)
    {
        if (!IsMasked)
            return given;
        if (_maskedMaterial is null || _unmaskedMaterial != given)
            (_unmaskedMaterial, _maskedMaterial) = (given, given?.Copy() ?? new Material { Name = "Masked", Paint = Paint.Masked });
        _maskedMaterial.Set("_MaskTex", World.Platform.Sprites.Atlas?.Texture);
        return _maskedMaterial;
    }
}

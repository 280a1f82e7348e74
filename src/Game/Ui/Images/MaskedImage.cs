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

    protected override void Build(UiMesh mesh)
    {
        var place = Box.Rect;
        var whole = new Rect(Vector2.Zero, Vector2.One);
        var (picture, mask) = (Sprite is null ? whole : GetOuterUvRect(false), _mask is null ? default : Find(_mask));
        mesh.AddFan(4);
        foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX])
        {
            // Such a material reads the point of the mask where others read the shape of a box.
            mesh.Vertices.Add(new UiVertex
            {
                Position = place.Min + place.Size * corner,
                Texture = GetAbsoluteUvFromRelated(picture, corner),
                Shape = new Vector4(GetAbsoluteUvFromRelated(mask, corner), 0, 0),
                Color = Color,
            });
        }
        // The mask may have moved into another texture.
        MarkMaterial();
    }

    protected override Material? Drawn(Material? given)
    {
        if (_mask is null)
            return given;
        if (_maskedMaterial is null || _unmaskedMaterial != given)
            (_unmaskedMaterial, _maskedMaterial) = (given, given?.Copy() ?? new Material { Name = "Masked", Paint = Paint.Masked });
        _maskedMaterial.Set("_MaskTex", World.Platform.Sprites.Atlas?.Texture);
        return _maskedMaterial;
    }
}

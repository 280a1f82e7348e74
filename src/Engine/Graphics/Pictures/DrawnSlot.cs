using System.Numerics;

namespace Tidemark.Engine;

/// <summary>One material of a renderer, with what this renderer alone does differently.</summary>
public sealed class DrawnSlot
{
    private Color? _mainColor;
    private Color? _colorToLerp;
    private float? _lerpValue;

    public required Material Material { get; set; }

    /// <summary>Tints all that the material covers.</summary>
    public Color MainColor => _mainColor ?? Material.Color;

    /// <summary>The colour that the mesh turns to, such as in the flash of a hit. <see cref="LerpValue"/> says how far.</summary>
    public Color ColorToLerp => _colorToLerp ?? Material.ColorToLerp;
    public float LerpValue => _lerpValue ?? Material.LerpValue;

    /// <summary>Other values that belong to this renderer alone. A mesh with such values is drawn by itself, which takes longer.</summary>
    public PropertyValues? Others { get; private set; }

    /// <summary>Whether the material is a copy that belongs to this renderer.</summary>
    internal bool IsOwn { get; set; }

    /// <summary>Any value beside the colours: that of this renderer, or else of its material.</summary>
    public Vector4 Find(PropertyId property, Vector4 otherwise) =>
        Others is { } own && own.TryGet(property, out Vector4 value) || Material.Values.TryGet(property, out value) ? value : otherwise;

    internal void Set(PropertyId property, Vector4 value)
    {
        if (property == PropertyId.MainColor)
            _mainColor = Color.FromVector(value);
        else if (property == PropertyId.ColorToLerp)
            _colorToLerp = Color.FromVector(value);
        else if (property == PropertyId.LerpValue)
            _lerpValue = value.X;
        else
            (Others ??= new PropertyValues()).Set(property, value);
    }

    internal void Clear()
    {
        (_mainColor, _colorToLerp, _lerpValue) = (null, null, null);
        Others = null;
    }
}

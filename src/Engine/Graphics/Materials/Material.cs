using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Tidemark.Engine;

/// <summary>What a surface is made of. Materials are found by name and shared; change a <see cref="Copy"/>, not the shared one.</summary>
[ContentFile("material")]
public sealed class Material : EngineObject
{
    [Authored] private Surface _surface;
    [Authored] private Color _color = Color.White;
    [Authored] private float _glow;
    [Authored] private bool _isMetal;
    [Authored] private float _width = 0.05f;
    [Authored] private Paint _paint;
    [Authored] private Color _colorToLerp = Color.White;
    [Authored] private float _lerpValue;
    private string _name = "Material";

    /// <summary>The name matters to the game: code finds outlines by "stroke" in it.</summary>
    [AllowNull]
    public override string Name { get => _name; set => _name = value ?? ""; }

    public Surface Surface { get => _surface; set => _surface = value; }

    /// <summary>Multiplies the colours of the mesh; its alpha is how solid a see-through thing is.</summary>
    public Color Color { get => _color; set => _color = value; }

    /// <summary>How much the surface shines by itself, from 0 to 1.</summary>
    public float Glow { get => _glow; set => _glow = value; }

    /// <summary>Whether the surface is polished metal. Its hue comes from <see cref="Color"/>, not from the mesh.</summary>
    public bool IsMetal => _isMetal;

    /// <summary>An outline looks equally wide from any distance. This is its width in metres when the camera is 24 metres away.</summary>
    public float Width { get => _width; set => _width = value; }

    /// <summary>How flat pictures take their colours from the material.</summary>
    public Paint Paint { get => _paint; set => _paint = value; }

    /// <summary>The colour that the surface turns to, for example in the flash of a hit. Light does not change it.</summary>
    public Color ColorToLerp { get => _colorToLerp; set => _colorToLerp = value; }

    /// <summary>How far the surface has turned to <see cref="ColorToLerp"/>, from 0 to 1.</summary>
    public float LerpValue { get => _lerpValue; set => _lerpValue = value; }

    /// <summary>The values of all properties that have no member here.</summary>
    public PropertyValues Values { get; } = new();

    public Material Copy()
    {
        var copy = new Material
        {
            _name = _name,
            _surface = _surface,
            _color = _color,
            _glow = _glow,
            _isMetal = _isMetal,
            _width = _width,
            _paint = _paint,
            ColorToLerp = ColorToLerp,
            LerpValue = LerpValue,
        };
        Values.CopyTo(copy.Values);
        return copy;
    }

    public void Set(PropertyId property, float value) => Set(property, new Vector4(value, 0, 0, 0));
    public void Set(PropertyId property, Color value) => Set(property, value.ToVector());
    public void Set(PropertyId property, Texture? texture) => Values.Set(property, texture);

    /// <summary>The value of a property that has no member here; zero if it was not set.</summary>
    public Vector4 Get(PropertyId property) => Values.TryGet(property, out Vector4 value) ? value : default;

    public void Set(PropertyId property, Vector4 value)
    {
        if (property == PropertyId.MainColor)
            Color = Color.FromVector(value);
        else if (property == PropertyId.ColorToLerp)
            ColorToLerp = Color.FromVector(value);
        else if (property == PropertyId.LerpValue)
            LerpValue = value.X;
        else
            Values.Set(property, value);
    }
}

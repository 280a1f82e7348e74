namespace Tidemark.Engine;

/// <summary>What a surface is made of. Materials are found by name and shared.</summary>
[ContentFile("material")]
public sealed class Material
{
    [Authored] private Surface _surface;
    [Authored] private Color _color = Color.White;
    [Authored] private float _glow;

    public Surface Surface { get => _surface; set => _surface = value; }
    public Color Color { get => _color; set => _color = value; }
    public float Glow { get => _glow; set => _glow = value; }
}

using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A shadow behind the <see cref="Text"/> on the same object.</summary>
public sealed class Shadow : Component
{
    [Authored(IsMain = true)] private Color _color = new(45 / 255f, 53 / 255f, 97 / 255f, 0.27f);
    [Authored] private Vector2 _offset = new(0, -4);

    public Color Color
    {
        get => _color;
        set
        {
            _color = value;
            MarkGraphic();
        }
    }

    public Vector2 Offset
    {
        get => _offset;
        set
        {
            _offset = value;
            MarkGraphic();
        }
    }

    protected internal override void OnEnabled() => MarkGraphic();
    protected internal override void OnDisabled() => MarkGraphic();

    private void MarkGraphic()
    {
        if (Owner is not null)
            GetComponent<Graphic>()?.MarkShape();
    }
}

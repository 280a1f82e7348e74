using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A line around the letters of the text on the same object, which keeps them readable over the world.</summary>
public sealed class Outline : Component
{
    [Authored] private Color _color = new(45 / 255f, 53 / 255f, 97 / 255f);
    [Authored(IsMain = true)] private float _width = 3;

    public Color Color
    {
        get => _color;
        set
        {
            _color = value;
            MarkText();
        }
    }

    public float Width
    {
        get => _width;
        set
        {
            _width = value;
            MarkText();
        }
    }

    /// <summary>The line is thicker below, so the letters seem to stand out.</summary>
    internal Vector2 Drop => new(0, -_width / 2);

    protected internal override void OnEnabled() => MarkText();
    protected internal override void OnDisabled() => MarkText();

    private void MarkText()
    {
        if (Owner is null)
            return;
        GetComponent<Graphic>()?.MarkShape();
        GetComponent<WorldText>()?.MarkShape();
    }
}

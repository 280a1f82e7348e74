namespace Tidemark.Game;

/// <summary>The colours of a button in one of its states.</summary>
public readonly record struct ButtonSkin
{
    [field: Authored] public Color Stroke { get; init; }
    [field: Authored] public Color Side { get; init; }
    [field: Authored] public Color Top { get; init; }
    [field: Authored] public Color Text { get; init; }
    [field: Authored] public Color Icon { get; init; }
}

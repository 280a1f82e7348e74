namespace Tidemark.Game;

/// <inheritdoc cref="IFontOverride"/>
public sealed class FontOverride : IFontOverride
{
    [field: Authored] public Font SourceFont { get; set; }
    [field: Authored] public Font OverridingFont { get; set; }
    [field: Authored] public float SizeMultiplier { get; set; } = 1;
}

namespace Tidemark.Game;

/// <summary>Another font, or another size, for the labels of a language.</summary>
public interface IFontOverride
{
    Font SourceFont { get; }
    Font OverridingFont { get; }
    float SizeMultiplier { get; }
}

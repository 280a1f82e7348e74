namespace Tidemark.Engine;

/// <summary>Gives every character the same width, so that layouts are the same on every machine without fonts.</summary>
public sealed class FixedGlyphs : IGlyphSource
{
}

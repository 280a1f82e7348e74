namespace Tidemark.Engine;

/// <summary>Shapes text and knows the size of every glyph.</summary>
public interface IGlyphSource
{
}

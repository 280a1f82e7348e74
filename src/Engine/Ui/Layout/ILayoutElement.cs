namespace Tidemark.Engine;

/// <summary>A component that knows how much room it needs, such as a text. When its needs change, it calls <see cref="Box.MarkLayout"/>.</summary>
public interface ILayoutElement
{
    /// <summary>The width that the component needs; null if any width will do.</summary>
    LayoutSize? GetWidth();

    /// <summary>The height that the component needs at the present width of its box; null if any height will do.</summary>
    LayoutSize? GetHeight();
}

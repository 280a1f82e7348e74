namespace Tidemark.Engine;

/// <summary>A component that knows how much room it needs, such as a text. When its needs change, it calls <see cref="Box.MarkLayout"/>.</summary>
public interface ILayoutElement
{
    /// <summary>The width that the component needs; null if any width will do.</summary>
    LayoutSize? GetWidth();

    /// <summary>Asked for when the box has its width.</summary>
    LayoutSize? GetHeight();
}

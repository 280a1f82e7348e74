namespace Tidemark.Engine;

/// <summary>
/// A component that knows how much room it needs, such as a text. Its answer is used only if the <see cref="Box"/> has no size of its
/// own. When the answer changes, the component calls <see cref="Box.MarkLayout"/>.
/// </summary>
public interface ILayoutElement
{
    /// <summary>The width that the component needs; null if any width will do.</summary>
    LayoutSize? GetWidth();

    /// <summary>The height that the component needs. It is asked for when the box has its width.</summary>
    LayoutSize? GetHeight();
}

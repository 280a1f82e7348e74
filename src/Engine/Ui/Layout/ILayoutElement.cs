namespace Tidemark.Engine;

/// <summary>
/// A component that knows how much room its content needs. It counts where content gives the <see cref="Box"/> no size, and
/// says by <see cref="Box.MarkLayout"/> when the answer changes.
/// </summary>
public interface ILayoutElement
{
    /// <summary>The width that the content needs; none if it does not matter.</summary>
    LayoutSize? GetWidth();

    /// <summary>The height that the content needs. It is asked for when the box has its width.</summary>
    LayoutSize? GetHeight();
}

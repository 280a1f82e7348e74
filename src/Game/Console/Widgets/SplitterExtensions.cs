namespace Tidemark.Game;

public static class SplitterExtensions
{
    /// <summary>Adds a line: vertical in a <see cref="ConsoleHorizontalLayout"/>, horizontal everywhere else.</summary>
    public static Splitter AddSplitter(this IConsoleContainerWidget container) => container.AddSplitter(Spacer.OrientationIn(container));

    public static Splitter AddSplitter(this IConsoleContainerWidget container, LayoutOrientation orientation) => container.Place(new Splitter(orientation));
    public static Splitter AddHorizontalSplitter(this IConsoleContainerWidget container) => container.AddSplitter(LayoutOrientation.Horizontal);
    public static Splitter AddVerticalSplitter(this IConsoleContainerWidget container) => container.AddSplitter(LayoutOrientation.Vertical);
}

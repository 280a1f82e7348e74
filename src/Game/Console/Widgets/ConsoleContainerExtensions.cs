namespace Tidemark.Game;

/// <summary>Adds simple widgets and rows to a container. Each call returns what it has made.</summary>
public static class ConsoleContainerExtensions
{
    public static ConsoleText AddText(this IConsoleContainerWidget container, string text = "") => container.Place(ConsoleText.Create(text));

    public static ConsoleText AddLabelProperty(this IConsoleContainerWidget container, string title, string text) =>
        container.AddPropertyLayout(title).AddText(text).SetFlexibleWidth(1);

    public static ConsoleButton AddButton(this IConsoleContainerWidget container, string text = "") => container.Place(ConsoleButton.Create(text));
    public static ConsoleToggle AddToggle(this IConsoleContainerWidget container) => container.Place(ConsoleToggle.Create());

    /// <summary>The switch stands at the far end of the row.</summary>
    public static ConsoleToggle AddToggleProperty(this IConsoleContainerWidget container, string title)
    {
        var row = container.AddPropertyLayout(title);
        row.AddFlexibleSpace();
        return row.AddToggle();
    }

    /// <param name="space">Less than 0 for the usual one.</param>
    public static ConsoleSpace AddSpace(this IConsoleContainerWidget container, float space = -1) =>
        container.Place(ConsoleSpace.Create(Spacer.OrientationIn(container), space));

    public static ConsoleFlexibleSpace AddFlexibleSpace(this IConsoleContainerWidget container) => container.Place(ConsoleFlexibleSpace.Create());
    public static ConsoleHorizontalLayout AddHorizontalLayout(this IConsoleContainerWidget container) => container.Place(ConsoleHorizontalLayout.Create());
    public static ConsoleVertictalLayout AddVerticalLayout(this IConsoleContainerWidget container) => container.Place(ConsoleVertictalLayout.Create());
    public static ConsoleColumnsLayout AddColumnsLayout(this IConsoleContainerWidget container) => container.Place(ConsoleColumnsLayout.Create());
    public static ConsolePropertyLayout AddPropertyLayout(this IConsoleContainerWidget container, string title) => container.Place(new ConsolePropertyLayout(title));

    public static ConsolePropertyTitle AddPropertyTitle(this IConsoleContainerWidget container, string title) => container.Place(new ConsolePropertyTitle(title));

    /// <summary>A line across a column, or upright in a row.</summary>
    public static Splitter AddSplitter(this IConsoleContainerWidget container) => container.AddSplitter(Spacer.OrientationIn(container));

    public static Splitter AddSplitter(this IConsoleContainerWidget container, LayoutOrientation orientation) => container.Place(Splitter.Create(orientation));
    public static Splitter AddHorizontalSplitter(this IConsoleContainerWidget container) => container.AddSplitter(LayoutOrientation.Horizontal);
    public static Splitter AddVerticalSplitter(this IConsoleContainerWidget container) => container.AddSplitter(LayoutOrientation.Vertical);
}

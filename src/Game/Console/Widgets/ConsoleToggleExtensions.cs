namespace Tidemark.Game;

public static class ConsoleToggleExtensions
{
    public static ConsoleToggle AddToggle(this IConsoleContainerWidget container) => container.Place(ConsoleToggle.Create());

    /// <summary>Adds a title with a switch at the far end of the row.</summary>
    public static ConsoleToggle AddToggleProperty(this IConsoleContainerWidget container, string title)
    {
        var row = container.AddPropertyLayout(title);
        row.AddFlexibleSpace();
        return row.AddToggle();
    }
}

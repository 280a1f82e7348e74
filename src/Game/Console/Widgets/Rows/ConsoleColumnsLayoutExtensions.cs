namespace Tidemark.Game;

public static class ConsoleColumnsLayoutExtensions
{
    public static ConsoleColumnsLayout AddColumnsLayout(this IConsoleContainerWidget container) => container.Place(ConsoleColumnsLayout.Create());
}

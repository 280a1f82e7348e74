namespace Tidemark.Game;

public static class ConsolePropertyLayoutExtensions
{
    public static ConsolePropertyLayout AddPropertyLayout(this IConsoleContainerWidget container, string title) => container.Place(new ConsolePropertyLayout(title));
}

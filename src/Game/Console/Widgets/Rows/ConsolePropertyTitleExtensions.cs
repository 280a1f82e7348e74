namespace Tidemark.Game;

public static class ConsolePropertyTitleExtensions
{
    public static ConsolePropertyTitle AddPropertyTitle(this IConsoleContainerWidget container, string title) => container.Place(new ConsolePropertyTitle(title));
}

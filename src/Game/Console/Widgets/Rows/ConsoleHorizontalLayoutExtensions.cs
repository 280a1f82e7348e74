namespace Tidemark.Game;

public static class ConsoleHorizontalLayoutExtensions
{
    public static ConsoleHorizontalLayout AddHorizontalLayout(this IConsoleContainerWidget container) => container.Place(ConsoleHorizontalLayout.Create());
}

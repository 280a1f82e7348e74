namespace Tidemark.Game;

public static class ConsoleVertictalLayoutExtensions
{
    public static ConsoleVertictalLayout AddVerticalLayout(this IConsoleContainerWidget container) => container.Place(ConsoleVertictalLayout.Create());
}

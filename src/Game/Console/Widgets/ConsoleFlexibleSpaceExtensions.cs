namespace Tidemark.Game;

public static class ConsoleFlexibleSpaceExtensions
{
    public static ConsoleFlexibleSpace AddFlexibleSpace(this IConsoleContainerWidget container) => container.Place(ConsoleFlexibleSpace.Create());
}

namespace Tidemark.Game;

public static class ConsoleSpaceExtensions
{
    /// <param name="space">The space in units; below 0 for the usual one.</param>
    public static ConsoleSpace AddSpace(this IConsoleContainerWidget container, float space = -1) =>
        container.Place(ConsoleSpace.Create(Spacer.OrientationIn(container), space));
}

namespace Tidemark.Game;

public static class SystemInfoConsoleWindowExtensions
{
    /// <summary>Adds a plain list of facts about the game and the system. A whole page should show the larger <see cref="SystemInfoWindow"/>.</summary>
    public static SystemInfoConsoleWindow AddSystemInfoWindow(this IConsoleContainerWidget container) => container.Place(new SystemInfoConsoleWindow());
}

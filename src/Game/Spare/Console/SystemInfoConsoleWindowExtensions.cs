namespace Tidemark.Game;

public static class SystemInfoConsoleWindowExtensions
{
    /// <summary>Adds the list to any container. A page should use the larger <see cref="SystemInfoWindow"/>.</summary>
    public static SystemInfoConsoleWindow AddSystemInfoWindow(this IConsoleContainerWidget container) => container.Place(new SystemInfoConsoleWindow());
}

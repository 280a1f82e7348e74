namespace Tidemark.Game;

public static class SystemInfoConsoleWindowExtensions
{
    /// <summary>For any container; a page has the larger <see cref="SystemInfoWindow"/>.</summary>
    public static SystemInfoConsoleWindow AddSystemInfoWindow(this IConsoleContainerWidget container) => container.Place(new SystemInfoConsoleWindow());
}

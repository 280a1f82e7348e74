namespace Tidemark.Game;

public static class SystemInfoConsoleWindowExtensions
{
    /// <summary>Adds the plain list of facts, not the larger <see cref="SystemInfoWindow"/>.</summary>
    public static SystemInfoConsoleWindow AddSystemInfoWindow(this IConsoleContainerWidget container) => container.Place(new SystemInfoConsoleWindow());
}

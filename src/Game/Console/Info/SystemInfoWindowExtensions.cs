namespace Tidemark.Game;

public static class SystemInfoWindowExtensions
{
    public static SystemInfoWindow AddSystemInfoWindow(this IConsolePage page) => page.Place(new SystemInfoWindow());
}

namespace Tidemark.Game;

/// <summary>Lists the layers of an <see cref="IAppHostPlugin"/>.</summary>
public static class AppHostLayerUtils
{
    public static IEnumerable<AppHostLayer> ToEnumerable(this AppHostLayer layer) => [layer];
    public static IEnumerable<AppHostLayer> ToEnumerable(params AppHostLayer[] layers) => layers;
}

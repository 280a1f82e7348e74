namespace Tidemark.Game;

/// <summary>Turns layers into the list that an <see cref="IAppHostPlugin"/> returns.</summary>
public static class AppHostLayerUtils
{
    public static IEnumerable<AppHostLayer> ToEnumerable(this AppHostLayer layer) => [layer];
    public static IEnumerable<AppHostLayer> ToEnumerable(params AppHostLayer[] layers) => layers;
}

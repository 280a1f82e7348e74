namespace Tidemark.Game;

public static class StorageServiceExtensions
{
    /// <summary>Starts the storage service before anything that needs the save.</summary>
    /// <param name="configure">Called first, to load the records.</param>
    public static IAppHostBuilder AddStorageService(this IAppHostBuilder builder, Action? configure = null) => builder.AddRunAction(AppHostLayer.Environment, _ =>
    {
        configure?.Invoke();
        StorageService.Instance.Run();
    });
}

namespace Tidemark.Game;

public static class StorageServiceExtensions
{
    /// <summary>Starts the storage service before anything that needs the save.</summary>
    /// <param name="builder">The start-up.</param>
    /// <param name="configure">Called first, to load records, such as with <see cref="GameSaveData.Install"/>.</param>
    public static IAppHostBuilder AddStorageService(this IAppHostBuilder builder, Action? configure = null) => builder.AddRunAction(AppHostLayer.Environment, _ =>
    {
        configure?.Invoke();
        StorageService.Instance.Run();
    });
}

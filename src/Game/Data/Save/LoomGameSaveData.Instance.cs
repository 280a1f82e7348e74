namespace Tidemark.Game;

public abstract partial class LoomGameSaveData
{
    private const string ProviderId = "lk-gamesave";

    /// <summary>The save; null before it is loaded.</summary>
    public static LoomGameSaveData? Instance => DataProvider?.Data;

    public static IDataProvider<LoomGameSaveData>? DataProvider => World.Current.State<Installation>().Provider;

    /// <summary>Makes the provider's record the save of the game.</summary>
    public static void SetDataProvider(IDataProvider<LoomGameSaveData>? provider)
    {
        if (DataProvider is not null)
            StorageService.Instance.RemoveDataProvider(ProviderId);
        if (provider is not null)
        {
            if (!provider.HasData)
                provider.LoadOrCreate();
            StorageService.Instance.AddDataProvider(ProviderId, provider, autosave: true);
        }
        World.Current.State<Installation>().Provider = provider;
    }

    public static void Save() => DataProvider?.Save();

    public static void DeleteAndCloseApplication()
    {
        if (DataProvider is not { } provider)
            return;
        Retire(provider);
        provider.Delete();
        CloseApplication();
    }

    /// <summary>Ends the saving of the record. Otherwise it would be written once more when the game ends.</summary>
    protected static void Retire(IDataProvider provider)
    {
        StorageService.Instance.RemoveDataProvider(provider);
        (provider as IBackgroundSaver)?.StopSaving();
    }

    protected static void CloseApplication() => World.Current.Platform.Window.Quit();

    private sealed class Installation
    {
        public IDataProvider<LoomGameSaveData>? Provider { get; set; }
    }
}

namespace Tidemark.Game;

// The save of the running game, and the file in which it is stored.
public abstract partial class LoomGameSaveData
{
    private const string ProviderId = "lk-gamesave";

    /// <summary>The save; null before it is loaded.</summary>
    public static LoomGameSaveData? Instance => DataProvider?.Data;

    public static IDataProvider<LoomGameSaveData>? DataProvider => World.Current.State<Installation>().Provider;

    /// <summary>Uses this provider's record as the save of the game, and loads it unless that has happened.</summary>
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

    /// <summary>Deletes the save and ends the game. The next start begins a new one.</summary>
    public static void DeleteAndCloseApplication()
    {
        if (DataProvider is not { } provider)
            return;
        Retire(provider);
        provider.Delete();
        CloseApplication();
    }

    /// <summary>Stops all writing of the record, even if something asks for it while the game closes.</summary>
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

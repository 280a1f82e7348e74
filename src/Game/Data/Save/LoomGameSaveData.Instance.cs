namespace Tidemark.Game;

// The one record of the running game, and the file that keeps it.
public abstract partial class LoomGameSaveData
{
    private const string ProviderId = "lk-gamesave";

    /// <summary>None before the save is loaded.</summary>
    public static LoomGameSaveData? Instance => DataProvider?.Data;

    public static IDataProvider<LoomGameSaveData>? DataProvider => World.Current.State<Installation>().Provider;

    /// <summary>Makes this provider's record the one of the game, and loads it if that has not happened yet.</summary>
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

    /// <summary>Ends the game; the next start begins a new one.</summary>
    public static void DeleteAndCloseApplication()
    {
        if (DataProvider is not { } provider)
            return;
        Retire(provider);
        provider.Delete();
        CloseApplication();
    }

    /// <summary>From now on nobody can write the record any more, whoever asks while the game closes.</summary>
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

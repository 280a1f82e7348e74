namespace Tidemark.Game;

/// <summary>Saves the game every half minute, and when the player leaves the window.</summary>
public sealed class StorageService
{
    private readonly Dictionary<string, (IDataProvider Provider, bool IsAutosaved)> _providers = [];
    private readonly HashSet<IDataProvider> _failing = [];
    private bool _isReady;
    private bool _hasLostRecord;

    /// <summary>Raised before the service saves the records, so that listeners can bring them up to date.</summary>
    public event Action? AutoSaveStarted;

    public event Action? AutoSaveCompleted;

    /// <summary>Raised when saving begins to fail or works again.</summary>
    public event Action? FailingChanged;

    /// <summary>Whether the last attempt to save has failed for any record.</summary>
    public bool IsFailing => _failing.Count > 0;

    public static StorageService Instance => World.Current.State<StorageService>();

    public void AddDataProvider(string id, IDataProvider provider, bool autosave) => _providers.Add(id, (provider, autosave));
    public void RemoveDataProvider(string id) => _providers.Remove(id);

    public void RemoveDataProvider(IDataProvider provider)
    {
        foreach (var (id, entity) in _providers)
        {
            if (ReferenceEquals(entity.Provider, provider))
                _providers.Remove(id);
        }
    }

    /// <summary>Starts the automatic saving. Before that, <see cref="SaveAll"/> does nothing either.</summary>
    public void Run()
    {
        if (_isReady)
            return;
        _isReady = true;
        var home = World.Current.CreateObject(nameof(StorageServiceEventsHandler));
        World.Current.Keep(home);
        var moments = home.AddComponent<StorageServiceEventsHandler>();
        moments.SaveAll += SaveAll;
        moments.SaveInBackground += SaveInBackground;
    }

    /// <summary>Holds up the game until the records are in their files.</summary>
    public void SaveAll() => Pass(static provider => provider.Save());

    /// <summary>Called by providers that write files, after each attempt.</summary>
    public void Report(IDataProvider provider, bool isSaved)
    {
        var wasFailing = IsFailing;
        if (isSaved)
            _failing.Remove(provider);
        else
            _failing.Add(provider);
        if (IsFailing != wasFailing)
            FailingChanged?.Invoke();
    }

    /// <summary>Called by a provider that has found a record but can read neither it nor its backup.</summary>
    public void ReportLoss() => _hasLostRecord = true;

    /// <summary>Whether the player must be told that his save is lost. True only once.</summary>
    public bool TakeNewsOfLoss()
    {
        var isNews = _hasLostRecord;
        _hasLostRecord = false;
        return isNews;
    }

    public void SaveInBackground() => Pass(static provider =>
    {
        if (provider is IBackgroundSaver saver)
            saver.SaveInBackground();
        else
            provider.Save();
    });

    private void Pass(Action<IDataProvider> save)
    {
        if (!_isReady)
            return;
        var providers = _providers.Values.Where(entity => entity.IsAutosaved).Select(entity => entity.Provider).Distinct().ToArray();
        SafeCall(AutoSaveStarted, nameof(AutoSaveStarted));
        foreach (var provider in providers)
        {
            try
            {
                if (provider.HasData)
                    save(provider);
            }
            catch (Exception error)
            {
                Log.Error("A record could not be saved; the next save tries again.", error);
            }
        }
        SafeCall(AutoSaveCompleted, nameof(AutoSaveCompleted));
    }

    private static void SafeCall(Action? action, string name)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"An error occurred while processing event {name}\n{error}", error);
        }
    }
}

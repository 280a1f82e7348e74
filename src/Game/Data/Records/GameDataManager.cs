namespace Tidemark.Game;

/// <summary>
/// Stores small records in the preferences, usually under the name of their class. The player's progress belongs in <see cref="GameSaveData"/>.
/// </summary>
public sealed class GameDataManager
{
    private readonly Dictionary<string, IGameData> _dataObjects = [];
    private readonly PlayerPrefsGameDataStorage _dataStorage = new();

    public GameDataManager()
    {
        var home = World.Current.CreateObject(nameof(GameDataManagerEventsHandler));
        World.Current.Keep(home);
        home.AddComponent<GameDataManagerEventsHandler>().ApplicationClosing += Close;
    }

    public static GameDataManager Instance => World.Current.State<GameDataManager>();

    public static string GetIdentifierFromType<T>() => GetIdentifierFromType(typeof(T));

    /// <summary>The full name of the class, without the game's own namespace: the keys of stored records do not have it.</summary>
    public static string GetIdentifierFromType(Type type) =>
        type.Namespace == typeof(GameDataManager).Namespace ? type.FullName![(type.Namespace!.Length + 1)..] : type.FullName!;

    /// <summary>The record; null if it was not loaded in this run.</summary>
    public IGameData? GetData(string identifier) => _dataObjects.GetValueOrDefault(identifier);

    /// <exception cref="InvalidCastException">The record is of another class.</exception>
    public T? GetData<T>(string identifier) where T : class, IGameData => (T?)GetData(identifier);

    /// <summary>The record that is loaded already, else the stored one, else a new one.</summary>
    /// <param name="identifier">The key of the record; empty for the name of the class.</param>
    public T Load<T>(string identifier = "") where T : class, IGameData, new()
    {
        if (string.IsNullOrWhiteSpace(identifier))
            identifier = GetIdentifierFromType<T>();
        if (GetData<T>(identifier) is { } known)
            return known;
        var data = Read<T>(identifier) ?? new T();
        _dataObjects.Add(identifier, data);
        data.OnAfterLoad();
        return data;
    }

    /// <returns>False if the record is not loaded, or cannot be written.</returns>
    public bool Save(string identifier) => GetData(identifier) is { } data && Save(identifier, data);

    public bool Save(string identifier, IGameData data)
    {
        try
        {
            data.OnBeforeSave();
            _dataStorage.Save(string.IsNullOrWhiteSpace(identifier) ? GetIdentifierFromType(data.GetType()) : identifier, data);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"The record '{identifier}' cannot be written.", error);
            return false;
        }
    }

    public void SaveAll()
    {
        foreach (var (identifier, data) in _dataObjects)
            Save(identifier, data);
    }

    /// <returns>Whether the preferences held the record.</returns>
    public bool Remove(string identifier)
    {
        _dataObjects.Remove(identifier);
        return _dataStorage.Remove(identifier);
    }

    private void Close()
    {
        foreach (var data in _dataObjects.Values)
            data.OnApplicationClose();
        SaveAll();
    }

    private T? Read<T>(string identifier) where T : class
    {
        try
        {
            return _dataStorage.Load<T>(identifier);
        }
        catch (Exception error)
        {
            Log.Error($"The record '{identifier}' makes no sense, so a new one begins.", error);
            return null;
        }
    }
}

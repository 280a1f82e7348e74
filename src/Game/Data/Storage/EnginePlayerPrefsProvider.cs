using System.Text;

namespace Tidemark.Game;

/// <summary>Keeps a record as text in the preferences.</summary>
public sealed class EnginePlayerPrefsProvider<T>(string key, IDataSerializer serializer) : IDataProvider<T>, IDataProviderMutable<T> where T : class, new()
{
    private readonly Preferences _preferences = World.Current.Preferences;

    public string Key => key;
    public T? Data { get; set; }
    public bool HasData => Data is not null;
    public bool Exists => _preferences.Has(key);

    /// <exception cref="InvalidDataException">There is no record under the key.</exception>
    public void Load()
    {
        using var stream = new MemoryStream(Encoding.UTF8.GetBytes(_preferences.GetString(key)));
        var record = serializer.Deserialize<T>(stream) ?? throw new InvalidDataException($"The preference '{key}' holds no record.");
        (record as IAfterLoadedHandler)?.OnAfterLoad();
        Data = record;
    }

    public void Save()
    {
        if (Data is not { } record)
            return;
        (record as IBeforeSaveHandler)?.OnBeforeSave();
        using var stream = new MemoryStream();
        serializer.Serialize(stream, record);
        _preferences.Set(key, Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length));
        _preferences.Flush();
    }

    public void Delete() => _preferences.Delete(key);
    public void Create() => Data = new T();

    public void LoadOrCreate()
    {
        try
        {
            if (Exists)
            {
                Load();
                return;
            }
        }
        catch (Exception error)
        {
            Log.Error($"Failed to load data from key '{key}'. Create new instead.");
            Log.Error(error.Message, error);
        }
        Create();
    }

    public void Clear() => Data = null;
}

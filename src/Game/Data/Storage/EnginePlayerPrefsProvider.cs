using System.Text;

namespace Tidemark.Game;

/// <summary>Keeps a record as text in the preferences.</summary>
public sealed class EnginePlayerPrefsProvider<T>(string key, IDataSerializer serializer) : DataProvider<T> where T : class, new()
{
    private readonly Preferences _preferences = World.Current.Preferences;

    public string Key => key;
    public override bool Exists => _preferences.Has(key);
    protected override string Place => $"data from key '{key}'";

    public override void Load()
    {
        using var stream = new MemoryStream(Encoding.UTF8.GetBytes(_preferences.GetString(key)));
        var record = serializer.Deserialize<T>(stream) ?? throw new InvalidDataException($"The preference '{key}' holds no record.");
        (record as IAfterLoadedHandler)?.OnAfterLoad();
        Data = record;
    }

    public override void Save()
    {
        if (Data is not { } record)
            return;
        (record as IBeforeSaveHandler)?.OnBeforeSave();
        using var stream = new MemoryStream();
        serializer.Serialize(stream, record);
        _preferences.Set(key, Encoding.UTF8.GetString(stream.GetBuffer(), 0, (int)stream.Length));
        _preferences.Flush();
    }

    public override void Delete() => _preferences.Delete(key);
}

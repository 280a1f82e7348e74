using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Puts each record as text into the preferences.</summary>
public sealed class PlayerPrefsGameDataStorage : IGameDataStorage
{
    private readonly Preferences _preferences = World.Current.Preferences;

    public T? Load<T>(string identifier) where T : class =>
        _preferences.Has(identifier) ? JsonConvert.DeserializeObject<T>(_preferences.GetString(identifier), SaveFormat.CreateSettings()) : null;

    public void Save(string identifier, object data) => _preferences.Set(identifier, JsonConvert.SerializeObject(data, SaveFormat.CreateSettings()));

    public bool Remove(string identifier)
    {
        var isKnown = _preferences.Has(identifier);
        _preferences.Delete(identifier);
        return isKnown;
    }
}

namespace Tidemark.Game;

/// <summary>How many seconds of the game each of some offers still lasts. Nothing of it is saved.</summary>
public sealed class OfferTimeController<T> where T : notnull
{
    private readonly Dictionary<T, float> _activeMap = [];
    private readonly List<T> _activeOffers = [];
    private readonly List<T> _expiredOffers = [];

    /// <summary>An offer begins, or begins anew, with so many seconds.</summary>
    public event Action<T, float>? Created;

    /// <summary>Its time is up, and it is gone.</summary>
    public event Action<T>? Expired;

    /// <summary>The living list.</summary>
    public IReadOnlyDictionary<T, float> Active => _activeMap;

    public void Create(T type, float seconds)
    {
        _activeMap[type] = seconds;
        Created?.Invoke(type, seconds);
    }

    /// <summary>Nobody hears of it.</summary>
    public void Remove(T type) => _activeMap.Remove(type);

    /// <inheritdoc cref="Remove"/>
    public void Clear() => _activeMap.Clear();

    public float GetTime(T type) => _activeMap.GetValueOrDefault(type);

    /// <summary>Lets a tick pass. What has no time left is gone with the next one.</summary>
    public void Update(float seconds)
    {
        if (_activeMap.Count == 0)
            return;
        _activeOffers.Clear();
        _expiredOffers.Clear();
        foreach (var (type, left) in _activeMap)
            (left > 0 ? _activeOffers : _expiredOffers).Add(type);
        foreach (var type in _activeOffers)
            _activeMap[type] -= seconds;
        // Listeners may begin and end offers.
        foreach (var type in _expiredOffers)
        {
            _activeMap.Remove(type);
            Expired?.Invoke(type);
        }
    }
}

namespace Tidemark.Game;

/// <summary>Counts down how long something lasts, such as an offer or a ride on a pet. These times are not saved.</summary>
public sealed class OfferTimeController<T> where T : notnull
{
    private readonly Dictionary<T, float> _activeMap = [];
    private readonly List<T> _activeOffers = [];
    private readonly List<T> _expiredOffers = [];

    /// <summary>Raised when an offer begins, or begins anew, with its seconds.</summary>
    public event Action<T, float>? Created;

    /// <summary>Raised when the time of an offer is up and it is gone.</summary>
    public event Action<T>? Expired;

    /// <summary>The running offers, with the seconds that are left.</summary>
    public IReadOnlyDictionary<T, float> Active => _activeMap;

    public void Create(T type, float seconds)
    {
        _activeMap[type] = seconds;
        Created?.Invoke(type, seconds);
    }

    /// <summary>Ends an offer without raising an event.</summary>
    public void Remove(T type) => _activeMap.Remove(type);

    /// <summary>Ends all offers without raising an event.</summary>
    public void Clear() => _activeMap.Clear();

    public float GetTime(T type) => _activeMap.GetValueOrDefault(type);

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
        // Offers end after the loop, as listeners may begin and end others.
        foreach (var type in _expiredOffers)
        {
            _activeMap.Remove(type);
            Expired?.Invoke(type);
        }
    }
}

using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>How far the player has freed a zone from its enemies.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class IslandEnemySetContainer
{
    [JsonProperty] private bool _unlocked;
    [JsonProperty] private List<string> _killedEnemies = [];

    public event Action? OnAllEnemiesAreKilled;
    public event Action<IslandEnemySetContainer>? ZoneUnlocked;

    [JsonProperty("_enemiesCount")] public int EnemiesCount { get; private set; }

    public int KilledEnemyCount => _killedEnemies.Count;

    /// <summary>Also true for a zone that has not appeared yet.</summary>
    public bool AllEnemiesAreKilled => KilledEnemyCount == EnemiesCount;

    public bool Unlocked
    {
        get => _unlocked;
        set
        {
            if (_unlocked == value)
                return;
            _unlocked = value;
            if (value)
                ZoneUnlocked?.Invoke(this);
        }
    }

    public void SetOverallEnemiesCount(int count) => EnemiesCount = count;

    public bool WasEnemyKilled(string id) => _killedEnemies.Contains(id);

    public void SetEnemyKilled(string id)
    {
        if (WasEnemyKilled(id))
            return;
        _killedEnemies.Add(id);
        if (AllEnemiesAreKilled)
            OnAllEnemiesAreKilled?.Invoke();
    }
}

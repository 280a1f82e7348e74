using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has done before anybody asked for it. The next mission of that kind takes its share, so that nothing is done in vain.
public sealed partial class GameSaveData
{
    public const string EquipmentPurchase = "EquipmentPurchase";

    [JsonProperty] private Dictionary<string, int> _uncountedDeeds = [];

    public event Action? DeedDone;

    /// <summary>The caves of an island are a kind of their own.</summary>
    public static string GetCaveDeed(string island) => $"Cave {island}";

    /// <summary>Who fell where the next of his kind takes his place. The others fall once for all, and their zone remembers them.</summary>
    public static string GetFoeDeed(AIEnemyType type) => $"Foe {type}";

    /// <summary>How many of the kind no mission has counted yet.</summary>
    public int GetUncountedDeeds(string kind) => _uncountedDeeds.GetValueOrDefault(kind);

    public void NoteDeed(string kind)
    {
        _uncountedDeeds[kind] = GetUncountedDeeds(kind) + 1;
        DeedDone?.Invoke();
    }

    /// <summary>A mission has been done with so many of them.</summary>
    public void CountDeeds(string kind, int count) => _uncountedDeeds[kind] = Math.Max(0, GetUncountedDeeds(kind) - count);
}

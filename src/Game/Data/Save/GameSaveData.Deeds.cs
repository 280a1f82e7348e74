using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has done and no mission has counted yet. The next mission that asks for it counts it, even if he did it long before.
public sealed partial class GameSaveData
{
    public const string EquipmentPurchase = "EquipmentPurchase";

    [JsonProperty] private Dictionary<string, int> _uncountedDeeds = [];

    public event Action? DeedDone;

    /// <summary>The name of the deed of finishing a cave. Each island has its own.</summary>
    public static string GetCaveDeed(string island) => $"Cave {island}";

    /// <summary>The name of the deed of beating an enemy of this type in an arena. Enemies elsewhere are not counted as deeds.</summary>
    public static string GetFoeDeed(AIEnemyType type) => $"Foe {type}";

    /// <summary>How many deeds of this kind no mission has counted yet.</summary>
    public int GetUncountedDeeds(string kind) => _uncountedDeeds.GetValueOrDefault(kind);

    public void NoteDeed(string kind)
    {
        _uncountedDeeds[kind] = GetUncountedDeeds(kind) + 1;
        DeedDone?.Invoke();
    }

    /// <summary>Takes off the deeds that a finished mission has counted.</summary>
    public void CountDeeds(string kind, int count) => _uncountedDeeds[kind] = Math.Max(0, GetUncountedDeeds(kind) - count);
}

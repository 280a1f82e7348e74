namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>How much experience each level of the islands took in saves before version 6.</summary>
    private static readonly int[] OldLevels = [0, 100, 100, 100, 100, 150, 150, 300, 350, 500, 150];

    [Authored] private XPSettings _xpSettings = new();

    public int SmallCellXP => _xpSettings.SmallCellXP;
    public int BigCellXP => _xpSettings.BigCellXP;
    public int MonumentXP => _xpSettings.MonumentXP;
    public int MissionXP => _xpSettings.MissionXP;
    public int HomeProductXP => _xpSettings.HomeProductXP;
    public int DungeonXP => _xpSettings.DungeonXP;
    public float HomeProgressXPFactor => Math.Min(1, _xpSettings.HomeProgressXPFactor);

    public int GetLevelForXP(int xp) => GetLevel(xp, _xpSettings.LevelProgressDescriptor);
    public int GetPlayerLevelForXP(int xp) => GetLevel(xp, _xpSettings.PlayerProgressDescriptor);
    public int GetLevelForHomeXP(int xp) => GetLevel(xp, _xpSettings.HomeProgressDescriptor);
    public int GetOldLevelForXP(int xp) => GetLevel(xp, OldLevels);

    // The total experience at which the given level ends.
    public int GetXPForLevel(int level) => GetXP(level, _xpSettings.LevelProgressDescriptor);
    public int GetXPForPlayerLevel(int level) => GetXP(level, _xpSettings.PlayerProgressDescriptor);
    public int GetHomeXPForLevel(int level) => GetXP(level, _xpSettings.HomeProgressDescriptor);
    public int GetXPForOldLevel(int level) => GetXP(level, OldLevels);

    /// <summary>The experience for buying a level of an upgrade.</summary>
    public int GetXPForToolLevel(int level) => _xpSettings.XpForUpgrade is { Count: > 0 } table ? table[Math.Clamp(level, 0, table.Count - 1)] : 0;

    /// <summary>The experience for building a product. If it is 0, the building site sets the experience.</summary>
    public int GetXPForProduct(string id)
    {
        if (GetProductEconomyDescriptor(id) is not { } product)
            return 0;
        return OverrideXpForCellsEnable && id.Contains(ResourceStorage.CellMask, StringComparison.Ordinal) ? OverridedXpForCell : product.Xp;
    }

    /// <summary>The home's experience for placing a piece of furniture with this price.</summary>
    public int GetHomeXPValueByPrice(int price)
    {
        var steps = _xpSettings.HomeXpConverters;
        if (steps.FindLast(step => step.Price < price) is { } reached)
            return reached.Xp;
        var factor = HomeProgressXPFactor;
        return (int)((steps.Count > 0 ? steps[0].Xp : 10) / (factor > 0 ? factor : 1));
    }

    /// <param name="table">The experience that each level takes, from level 0 on. The last entry also counts for all higher levels.</param>
    private static int GetLevel(int xp, IReadOnlyList<int> table)
    {
        if (xp < 0)
            return 0;
        var last = table.Count - 1;
        for (var (level, left) = (1, (long)xp); ; level++)
        {
            // If the last entry is 0, there is a highest level.
            if (last < 0 || level >= last && table[last] <= 0)
                return Math.Max(1, last);
            left -= table[Math.Min(level, last)];
            if (left < 0)
                return level;
        }
    }

    private static int GetXP(int level, IReadOnlyList<int> table)
    {
        if (level < 0 || table.Count == 0)
            return 0;
        var listed = Math.Min(level + 1, table.Count);
        return (int)Math.Min(int.MaxValue, table.Take(listed).Sum(span => (long)span) + (level + 1L - listed) * table[^1]);
    }

    private sealed class HomeUpgradeConverter
    {
        [field: Authored] public int Price { get; private set; }
        [field: Authored] public int Xp { get; private set; }
    }

    private sealed class XPSettings
    {
        [field: Authored] public List<int> PlayerProgressDescriptor { get; private set; } = [];
        [field: Authored] public List<int> LevelProgressDescriptor { get; private set; } = [];
        [field: Authored] public List<int> HomeProgressDescriptor { get; private set; } = [];
        [field: Authored] public float HomeProgressXPFactor { get; private set; } = 1;
        [field: Authored] public List<int> XpForUpgrade { get; private set; } = [];

        /// <summary>In the order of rising prices.</summary>
        [field: Authored] public List<HomeUpgradeConverter> HomeXpConverters { get; private set; } = [];

        [field: Authored] public int SmallCellXP { get; private set; } = 10;
        [field: Authored] public int BigCellXP { get; private set; } = 20;
        [field: Authored] public int MonumentXP { get; private set; } = 100;
        [field: Authored] public int MissionXP { get; private set; } = 25;
        [field: Authored] public int HomeProductXP { get; private set; } = 10;
        [field: Authored] public int DungeonXP { get; private set; } = 30;
    }
}

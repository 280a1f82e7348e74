using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>The main settings of one kind of goods. Numbers that do not apply to them stay 0.</summary>
public sealed partial class GoodsDescriptor
{
    private const float Soon = 60;                      // seconds

    [Authored(Names = typeof(TextNames))] private string? _missionKey;

    [field: Authored(IsMain = true)] public ResourceType Type { get; private set; }

    /// <summary>Where hints send a player who lacks these goods.</summary>
    [field: Authored] public GoodsOrigin Origin { get; private set; }

    /// <summary>Whether these are everyday goods, of which the hero loses some when he is beaten in a cave.</summary>
    [field: Authored] public bool IsCommon { get; private set; }

    /// <summary>Coins that the market pays for one piece.</summary>
    [field: Authored] public int Price { get; private set; }

    /// <summary>Seconds until a tree, rock or crop with these goods has grown back.</summary>
    [field: Authored] public float ReviveTime { get; private set; }

    /// <summary>Whether the goods grow back within a minute. It does no harm then if a few pieces are lost.</summary>
    public bool ComesBackSoon => ReviveTime is > 0 and <= Soon;

    /// <summary>How many batches a mine or factory makes in a minute.</summary>
    [field: Authored] public float ResourcesPerMinute { get; private set; }

    /// <summary>Pieces of each raw material that a factory uses for one batch; 0 for a mine.</summary>
    [field: Authored] public int FromCount { get; private set; }

    /// <summary>The upgrade that gives the mine or factory of these goods more room.</summary>
    [field: Authored] public UpgradeType Capacity { get; private set; } = UpgradeType.None;

    /// <summary>The boost that gives the mine or factory more room.</summary>
    [field: Authored] public StatType CapacityBonus { get; private set; } = StatType.None;

    /// <summary>Whether these goods can have a counter in the HUD's column of goods.</summary>
    [field: Authored] public bool IsCounted { get; private set; } = true;

    [field: Authored(Names = typeof(TextNames))] public string? NameKey { get; private set; }
    [field: Authored(Names = typeof(TextNames))] public string FirstTimeFoundInfoKey { get; private set; } = "";

    /// <summary>The text key of a mission that asks for these goods.</summary>
    public string MissionKey => _missionKey ??= $"collect_{WordStart().Replace(Type.ToString(), "_").ToLowerInvariant()}_key";

    [GeneratedRegex("(?<!^)(?=[A-Z])")]
    private static partial Regex WordStart();
}

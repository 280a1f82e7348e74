using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>All that the settings say about one kind of goods. What is 0 or missing does not concern them.</summary>
public sealed partial class GoodsDescriptor
{
    private const float Soon = 60;                      // seconds

    [Authored(Names = typeof(TextNames))] private string? _missionKey;

    [field: Authored(IsMain = true)] public ResourceType Type { get; private set; }

    /// <summary>Where hints send a player who has none.</summary>
    [field: Authored] public GoodsOrigin Origin { get; private set; }

    /// <summary>Everyday goods: the store sells them for a ticket, and some are lost with a defeat.</summary>
    [field: Authored] public bool IsCommon { get; private set; }

    /// <summary>Coins that the market pays for a piece.</summary>
    [field: Authored] public int Price { get; private set; }

    /// <summary>Seconds until what gives them has grown back.</summary>
    [field: Authored] public float ReviveTime { get; private set; }

    /// <summary>Nobody misses a piece of them.</summary>
    public bool ComesBackSoon => ReviveTime is > 0 and <= Soon;

    /// <summary>What a mine or factory makes.</summary>
    [field: Authored] public float ResourcesPerMinute { get; private set; }

    /// <summary>What a factory uses up for a piece; 0 for a mine.</summary>
    [field: Authored] public int FromCount { get; private set; }

    /// <summary>The upgrade that gives their mine or factory more room.</summary>
    [field: Authored] public UpgradeType Capacity { get; private set; } = UpgradeType.None;

    /// <summary>The boost that gives it more room still.</summary>
    [field: Authored] public StatType CapacityBonus { get; private set; } = StatType.None;

    /// <summary>Whether the HUD has a counter for them. Money has its own place there, and keepsakes have theirs.</summary>
    [field: Authored] public bool IsCounted { get; private set; } = true;

    [field: Authored(Names = typeof(TextNames))] public string? NameKey { get; private set; }
    [field: Authored(Names = typeof(TextNames))] public string FirstTimeFoundInfoKey { get; private set; } = "";

    /// <summary>The text key of an errand that asks for them.</summary>
    public string MissionKey => _missionKey ??= $"collect_{WordStart().Replace(Type.ToString(), "_").ToLowerInvariant()}_key";

    [GeneratedRegex("(?<!^)(?=[A-Z])")]
    private static partial Regex WordStart();
}

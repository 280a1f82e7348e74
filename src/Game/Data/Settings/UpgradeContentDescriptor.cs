namespace Tidemark.Game;

/// <summary>How an upgrade looks, and what must be done before it can be bought.</summary>
public sealed class UpgradeContentDescriptor
{
    [field: Authored] public UpgradeType UpgradeType { get; private set; }
    [field: Authored] public Sprite? Icon { get; private set; }
    [field: Authored] public Sprite? BoostIcon { get; private set; }
    [field: Authored] public string NameKey { get; private set; } = "";

    /// <summary>The mission that opens it; empty when it is always open.</summary>
    [field: Authored] public string MissionLock { get; private set; } = "";
}

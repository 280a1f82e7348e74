namespace Tidemark.Game;

/// <summary>An area in the home for its upgrades. Nothing happens there yet.</summary>
public sealed class UpgradeHomeScteenTrigger : ResourceCollectorTrigger;

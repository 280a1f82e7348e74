namespace Tidemark.Game;

/// <summary>A place in the home that belongs to its upgrades. It does nothing by itself.</summary>
public sealed class UpgradeHomeScteenTrigger : ResourceCollectorTrigger;

namespace Tidemark.Game;

/// <summary>Hands out the lines of an upgrade screen.</summary>
public sealed class UpgradeElementFactory : Factory<UpgradeElementFactory, UpgradeElement>;

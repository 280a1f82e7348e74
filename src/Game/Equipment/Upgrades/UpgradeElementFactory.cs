namespace Tidemark.Game;

/// <summary>Hands out the lines of an upgrade screen. It sits on the grid in which the lines appear.</summary>
public sealed class UpgradeElementFactory : Factory<UpgradeElementFactory, UpgradeElement>;

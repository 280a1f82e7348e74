namespace Tidemark.Game;

/// <summary>Hands out the lines of an upgrade screen. It sits on their grid.</summary>
public sealed class UpgradeElementFactory : Factory<UpgradeElementFactory, UpgradeElement>;

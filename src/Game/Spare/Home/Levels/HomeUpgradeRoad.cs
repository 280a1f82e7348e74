namespace Tidemark.Game;

/// <summary>Marks the row of levels on the <see cref="HomeUpgradeScreen"/>.</summary>
public sealed class HomeUpgradeRoad : Component;

namespace Tidemark.Game;

/// <summary>Marks the road of cards on the screen of the home's levels.</summary>
public sealed class HomeUpgradeRoad : Component;

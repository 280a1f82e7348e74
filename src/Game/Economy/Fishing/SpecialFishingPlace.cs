namespace Tidemark.Game;

/// <summary>Water with rare fish.</summary>
public sealed class SpecialFishingPlace : Component;

namespace Tidemark.Game;

/// <summary>The area in which the hero catches fish while he swims.</summary>
public sealed class PlayerFishingTrigger : BaseFishingTrigger;

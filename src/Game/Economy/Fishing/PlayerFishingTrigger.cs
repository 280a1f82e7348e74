namespace Tidemark.Game;

/// <summary>The reach of the hero who fishes as he swims.</summary>
public sealed class PlayerFishingTrigger : BaseFishingTrigger;

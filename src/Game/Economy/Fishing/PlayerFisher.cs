namespace Tidemark.Game;

/// <summary>Lets fishing places notice the hero while he swims.</summary>
public sealed class PlayerFisher : BaseFishingTarget;

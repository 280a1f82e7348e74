namespace Tidemark.Game;

/// <summary>Lets the hero fish while he swims.</summary>
public sealed class PlayerFisher : BaseFishingTarget;

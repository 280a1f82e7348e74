namespace Tidemark.Game;

/// <summary>Lets the hero fish while he swims; it is on only then.</summary>
public sealed class PlayerFisher : BaseFishingTarget;

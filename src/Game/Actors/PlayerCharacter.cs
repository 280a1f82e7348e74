namespace Tidemark.Game;

/// <summary>The hero.</summary>
public sealed class PlayerCharacter : Component;

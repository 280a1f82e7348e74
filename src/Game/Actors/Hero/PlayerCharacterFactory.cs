namespace Tidemark.Game;

/// <summary>Makes the hero.</summary>
public sealed class PlayerCharacterFactory : Factory<PlayerCharacterFactory, PlayerCharacter>;

namespace Tidemark.Game;

/// <summary>Where the hero gets up again when nobody could stand at the place of his fall.</summary>
public sealed class PlayerCharacterRespawnPoint : MultiInstanceBehaviour<PlayerCharacterRespawnPoint>;

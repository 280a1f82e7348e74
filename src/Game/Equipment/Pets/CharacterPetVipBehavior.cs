namespace Tidemark.Game;

/// <summary>When a subscriber rides a pet for free.</summary>
public enum CharacterPetVipBehavior
{
    AlwaysFree = 0,
    /// <summary>When a pet is with the player already.</summary>
    FreeIfActive = 1,
    /// <summary>When no pet is with the player.</summary>
    FreeIfInactive = 2,
    NotFree = 3,
}

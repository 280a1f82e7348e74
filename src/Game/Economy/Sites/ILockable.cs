namespace Tidemark.Game;

/// <summary>Something that stays closed until the player has paid for everything that must come first.</summary>
public interface ILockable
{
    event Action? AllParentsFull;

    bool IsLocked { get; }
}

namespace Tidemark.Game;

/// <summary>Something that opens once everything it builds on is paid.</summary>
public interface ILockable
{
    event Action? AllParentsFull;

    bool IsLocked { get; }
}

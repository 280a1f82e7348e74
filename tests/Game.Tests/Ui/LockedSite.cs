namespace Tidemark.Game.Tests;

public sealed class LockedSite : Component, ILockable
{
    public event Action? AllParentsFull;

    public bool IsLocked { get; private set; } = true;

    public void Open()
    {
        IsLocked = false;
        AllParentsFull?.Invoke();
    }
}

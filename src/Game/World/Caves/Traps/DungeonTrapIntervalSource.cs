namespace Tidemark.Game;

/// <summary>A trap that can be switched on and off.</summary>
public abstract class DungeonTrapIntervalSource : Component
{
    public abstract void Activate(bool value);
}

namespace Tidemark.Game;

/// <summary>Shows whether a door is open.</summary>
public abstract class DungeonDoorView : Component
{
    public virtual void Open(bool opened) { }
}

namespace Tidemark.Game;

/// <summary>A button in the floor, or several that count as one.</summary>
public abstract class DungeonButtonBase : Component
{
    public event Action? StateChanged;

    /// <summary>The button on which the hero must step next.</summary>
    public virtual Transform? Next => Pressed ? null : Transform;

    public bool Pressed
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            StateChanged?.Invoke();
        }
    }
}

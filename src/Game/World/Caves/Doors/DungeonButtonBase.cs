namespace Tidemark.Game;

/// <summary>A button in the floor, or a set of them, that is pressed or not.</summary>
public abstract class DungeonButtonBase : Component
{
    public event Action? StateChanged;

    /// <summary>The button on which the hero must step next; none when all is pressed.</summary>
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

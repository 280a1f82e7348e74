namespace Tidemark.Game;

/// <summary>Something that is pressed or not.</summary>
public abstract class DungeonButtonBase : Component
{
    public event Action? StateChanged;

    /// <summary>Where the hero must still step.</summary>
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

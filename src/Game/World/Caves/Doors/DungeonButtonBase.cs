namespace Tidemark.Game;

/// <summary>Something that is pressed or not.</summary>
public abstract class DungeonButtonBase : Component
{
    public event Action? StateChanged;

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

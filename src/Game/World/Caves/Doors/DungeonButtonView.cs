namespace Tidemark.Game;

/// <summary>Shows whether a button is pressed.</summary>
public abstract class DungeonButtonView : Component
{
    public virtual void Press(bool pressed) { }
}

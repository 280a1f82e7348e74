namespace Tidemark.Game;

/// <summary>Opens a screen without parameters to a hero who stops in its area.</summary>
public abstract class ScreenTrigger<TScreen> : ScreenTrigger<TScreen, object?> where TScreen : UIScreen<TScreen, object?, object>, IGameplayScreen
{
    protected sealed override object? Parameters => null;
}

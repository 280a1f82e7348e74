using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// What the keys do while the mode lasts. In short:
/// <code>
///               Arrows: Go            Space: Press              Tab: Next             Backspace: Back
/// HeroMode      the hero walks        the main button           to AroundMode         nothing
/// AroundMode    the next button       the button                the next button       the hero walks
/// WindowMode    the next button       the button                the next button       close the window
/// PageMode      the next button       the button                the next button       the button that leads back
/// UnaskedMode   show the frame        nothing                   show the frame        the button that leads back
/// </code>
/// </summary>
/// <param name="front">What the keys are for: the screen or window in front, or the clock while the game is paused. Null while the keys lead the hero.</param>
internal abstract class FocusMode(object? front)
{
    public object? Front => front;

    /// <summary>How many screens lay over one another when the mode began; 0 for a mode without a screen.</summary>
    public int Depth { get; } = front is IUIScreen ? UIScreenLayout.Screens.Count : 0;

    /// <summary>Space presses this button now, so a sign on it says "Space". Null while a page is open: its buttons get no signs.</summary>
    public virtual Component? Named => null;

    /// <summary>Something new waits behind this button, so a sign on it says "Tab, Space".</summary>
    public virtual Component? News => null;

    protected static World World => World.Current;
    protected static UiFocus Focus => World.Current.Ui.Focus;

    /// <returns>The mode that has the keys from now on; null for the mode that fits the screen or window in front.</returns>
    public virtual FocusMode? Take(FocusKeys keys)
    {
        var way = keys.ReadStep(out var isHeld);
        return way != Vector2.Zero && Go(way, isHeld) is var next && next != this ? next : Answer(keys.Wish);
    }

    /// <summary>Called before another mode takes the keys, and when the frame is destroyed.</summary>
    public virtual void End() { }

    protected virtual FocusMode? Answer(FocusWish wish) => wish switch
    {
        FocusWish.Press => Press(),
        FocusWish.Next => Next(),
        FocusWish.Back => Back(),
        _ => this,
    };

    /// <param name="isHeld">Whether the player still holds the key, so that the frame goes on by itself.</param>
    protected virtual FocusMode? Go(Vector2 way, bool isHeld) => this;

    protected abstract FocusMode? Press();
    protected abstract FocusMode? Next();
    protected virtual FocusMode? Back() => this;
}

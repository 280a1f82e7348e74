using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A page that has come by itself; see <see cref="IUnaskedScreen"/>. It has no frame, and Space does nothing, until the player has looked
/// at it or reaches for the arrows or Tab.
/// </summary>
internal sealed class UnaskedMode(object front) : PageMode(front, isSudden: true)
{
    public override FocusMode? Take(FocusKeys keys) => HasLooked(keys) ? Show() : base.Take(keys);

    protected override FocusMode? Begin(FocusKeys keys) => this;
    protected override FocusMode? Go(Vector2 way, bool isHeld) => Show();
    protected override FocusMode? Press() => this;

    protected override FocusMode? Next()
    {
        base.Next();
        return Show();
    }

    /// <summary>Closes the page, if it can be closed yet. An earlier press is forgotten: it was meant for what was there before the page.</summary>
    protected override FocusMode? Back()
    {
        Focus.GoBack();
        return this;
    }

    private bool HasLooked(FocusKeys keys)
    {
        var (rest, isPressed) = (Math.Min(Age, keys.PressPause), keys.Wish == FocusWish.Press);
        // A ticket that the player has paid does not come back. So where the page asks for one, the first press only shows the frame.
        if (IsOnPrice)
            return rest >= Glance && isPressed || rest >= IPrice.Reading && keys.AreInUse;
        // If the page can only be closed, such as a clip, the frame waits until the player uses the arrows or Tab.
        return rest >= Glance && !isPressed && !IsOnWayBack;
    }

    private PageMode Show() => new(this);
}

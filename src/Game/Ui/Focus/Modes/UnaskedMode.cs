using System.Numerics;

namespace Tidemark.Game;

/// <summary>A page that has come by itself. Space presses nothing on it until the player has had time to look.</summary>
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

    private bool HasLooked(FocusKeys keys)
    {
        var (rest, isPressed) = (Math.Min(Age, keys.PressPause), keys.Wish == FocusWish.Press);
        // Where the page asks for a payment, the frame waits until the player has had time to read it, or has pressed Space once.
        if (IsOnPrice)
            return rest >= Glance && isPressed || rest >= IPrice.Reading && keys.AreInUse;
        // On a page that can only be closed, such as a clip, the frame waits for the arrows or Tab.
        return rest >= Glance && !isPressed && !IsOnWayBack;
    }

    private PageMode Show() => new(this);
}

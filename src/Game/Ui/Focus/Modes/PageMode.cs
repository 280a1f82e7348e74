using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keys move the frame in a page, or among the widgets that the tutorial leaves free while it pauses the game.</summary>
internal class PageMode : FocusMode
{
    protected const float Glance = 0.6f;                // seconds after which the player has looked at a page
    private const float Surprise = 0.25f;               // seconds; a key that is pressed so soon was not meant for the new page
    private const float Tap = 0.15f;                    // seconds; whoever holds a direction or the mouse for longer wants the hero to walk
    private const float LoadTime = 0.05f;               // seconds at most that a page takes to load; what the player presses meanwhile no longer reaches the hero

    private readonly double _start;
    private readonly bool _isSudden;
    private bool _isStillSteering;                      // the player still steers the hero, not the frame
    private FocusWish _due;                             // a key that was pressed while the page was still opening
    private double _seenAt;                             // since when the page has had a button to press
    private bool _isHasty;                              // the player hammers on a key while the page is new, so he does not mean to buy

    /// <param name="isSudden">Whether the page may have come by itself.</param>
    public PageMode(object front, bool isSudden) : base(front) => (_start, _seenAt, _isSudden, _isStillSteering) = (World.Clock.UnscaledTime, World.Clock.UnscaledTime, isSudden, isSudden);

    /// <summary>Goes on in the same page, which the player has seen by now.</summary>
    public PageMode(PageMode other) : base(other.Front) => (_start, _seenAt) = (other._start, other._seenAt);

    protected SceneObject? Page => (Front as Component)?.SceneObject;
    protected double Age => World.Clock.UnscaledTime - _start;
    protected static bool IsOnPrice => IsPrice(Focus.Widget);
    protected static bool IsOnWayBack => Focus.Widget is { } widget && widget.IsAlive() && widget.TryGetComponent<BackTap>(out _);

    public override FocusMode? Take(FocusKeys keys)
    {
        // A direction or the mouse that was pressed as the page came, and is held, is still meant for the hero. No button of the page works so soon.
        if (keys.HoldTime > Tap && Age - keys.HoldTime is > -LoadTime and <= Surprise)
            Visit.Current.WalkOn(Front!);
        if (!keys.AreInUse)
            return this;
        Focus.Follow(Page);
        if (!Focus.Widget.IsAlive())
            _seenAt = World.Clock.UnscaledTime;
        _isHasty = keys.IsHammering && Age < IPrice.Reading;
        _isStillSteering &= Age < Glance && keys.WayPause <= Surprise;
        if (!Focus.Widget.IsAlive() || _isStillSteering)
            keys.WaitForRest();
        return keys.AreNew && keys.Wish != FocusWish.Back ? Begin(keys) : base.Take(keys);
    }

    /// <summary>The first key after the mouse shows the frame. Space may also press a button that costs nothing.</summary>
    protected virtual FocusMode? Begin(FocusKeys keys)
    {
        keys.WaitForRest();
        // A price is only framed at first: the player must see what he buys.
        if (keys.Wish != FocusWish.Press || IsOnPrice)
            return this;
        // Each line of a list may have a main button, so the one in the frame comes first.
        if (Focus.PressHere(FocusRole.Main) || IsPrice(Focus.Find(FocusRole.Main)) || Focus.Press(FocusRole.Main))
            return this;
        // No frame can be shown around a widget that fills the whole screen, as in a story. So this press uses the widget at once.
        if (Focus.IsGround && Age >= UiFocus.EnteringTime)
            Focus.Press();
        return this;
    }

    protected override FocusMode? Answer(FocusWish wish)
    {
        (wish, _due) = (wish == FocusWish.None ? _due : wish, FocusWish.None);
        return _isSudden && Age <= Surprise && wish != FocusWish.Back ? this : base.Answer(wish);
    }

    protected override FocusMode? Go(Vector2 way, bool isHeld)
    {
        Focus.Move(way, isHeld);
        return this;
    }

    protected override FocusMode? Press()
    {
        // A player who has not seen the page yet means neither to buy nor to close it.
        if (IsOnPrice && (_isHasty || World.Clock.UnscaledTime < _seenAt + IPrice.DoublePress))
            return this;
        var isUnseen = IsOnWayBack && Age < Glance;
        if (Focus.Widget.IsAlive() && !isUnseen)
            Focus.Press();
        else if (Age > Surprise && (!isUnseen || Focus.Widget == Focus.Find(FocusRole.Main)))
            WaitFor(FocusWish.Press);
        return this;
    }

    /// <summary>Chooses the next button. Left and right change a slider, so Tab is the way to the button beside it.</summary>
    protected override FocusMode? Next()
    {
        var isSlider = Focus.Widget is Slider;
        var next = isSlider ? Focus.FindBeside(Vector2.UnitX) : null;
        if (next is null && (isSlider || Focus.FindBeside(-Vector2.UnitX) is Slider))
            next = Focus.Find(FocusRole.Main);
        if (next is null && Focus.Widgets.ToList() is { Count: > 0 } widgets)
            next = widgets[(widgets.IndexOf(Focus.Widget!) + 1) % widgets.Count];
        if (next is not null)
            Focus.Choose(next);
        return this;
    }

    protected override FocusMode? Back()
    {
        // Just after another page has closed, the key may have been meant for that page.
        if (!Focus.GoBack() && !UIScreenLayout.HasJustClosed)
            WaitFor(FocusWish.Back);
        return this;
    }

    private static bool IsPrice(Component? widget) => widget.IsAlive() && widget.TryGetComponent<IPrice>(out var price) && !price.IsFree;

    /// <summary>Keeps the key until the page has opened, so that the player need not press it again.</summary>
    private void WaitFor(FocusWish wish) => _due = Age < UiFocus.EnteringTime ? wish : FocusWish.None;
}

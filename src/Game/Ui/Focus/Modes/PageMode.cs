using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keys move the frame in a page, or among the widgets that the tutorial leaves free while it holds the game.</summary>
internal class PageMode : FocusMode
{
    protected const float Glance = 0.6f;                // seconds after which the player has looked at a page
    private const float Surprise = 0.25f;               // seconds; a key that is pressed so soon after the page has come was meant for what was there before

    private readonly double _start;
    private readonly bool _isSudden;
    private bool _isRunInto;                            // the hero has run into what opened the page, such as a chest, and the player still steers him
    private FocusWish _due;                             // a key that was pressed while the page was still opening
    private double _seenAt;                             // when the first button of the page came into sight
    private bool _isHasty;                              // the player presses again and again while the page is new, and means no price on it

    /// <param name="isSudden">Whether nothing was open before the page, so that it may have come by itself.</param>
    public PageMode(object front, bool isSudden) : base(front) => (_start, _seenAt, _isSudden, _isRunInto) = (World.Clock.UnscaledTime, World.Clock.UnscaledTime, isSudden, isSudden);

    /// <summary>Goes on in the same page, which the player has seen by now.</summary>
    public PageMode(PageMode other) : base(other.Front) => (_start, _seenAt) = (other._start, other._seenAt);

    protected SceneObject? Page => (Front as Component)?.SceneObject;
    protected double Age => World.Clock.UnscaledTime - _start;
    protected static bool IsOnPrice => IsPrice(Focus.Widget);
    protected static bool IsOnWayBack => Focus.Widget is { } widget && widget.IsAlive() && widget.TryGetComponent<BackTap>(out _);

    public override FocusMode? Take(FocusKeys keys)
    {
        if (!keys.AreInUse)
            return this;
        Focus.Follow(Page);
        if (!Focus.Widget.IsAlive())
            _seenAt = World.Clock.UnscaledTime;
        _isHasty = keys.IsHammering && Age < IPrice.Reading;
        _isRunInto &= Age < Glance && keys.WayPause <= Surprise;
        if (!Focus.Widget.IsAlive() || _isRunInto)
            keys.WaitForRest();
        return keys.AreNew && keys.Wish != FocusWish.Back ? Begin(keys) : base.Take(keys);
    }

    /// <summary>The first key after the mouse only shows the frame. But Space also presses a main button that costs nothing, for example to take a reward.</summary>
    protected virtual FocusMode? Begin(FocusKeys keys)
    {
        keys.WaitForRest();
        // A price is only framed at first: the player must see what he buys.
        if (keys.Wish != FocusWish.Press || IsOnPrice)
            return this;
        // A list has a main button in each line. The frame may stand on the button of a later line, such as the one that a mission asks for.
        if (Focus.PressHere(FocusRole.Main) || IsPrice(Focus.Find(FocusRole.Main)) || Focus.Press(FocusRole.Main))
            return this;
        // On a page such as a story one widget fills the whole screen. No frame can be shown around it, so this press uses it at once.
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
        // A player who has not seen the page yet means neither to buy nor to close it: he pressed the button that opened it.
        // On a page whose main button closes it, as with coins to take, the press waits.
        if (IsOnPrice && (_isHasty || World.Clock.UnscaledTime < _seenAt + IPrice.DoublePress))
            return this;
        var isUnseen = IsOnWayBack && Age < Glance;
        if (Focus.Widget.IsAlive() && !isUnseen)
            Focus.Press();
        else if (Age > Surprise && (!isUnseen || Focus.Widget == Focus.Find(FocusRole.Main)))
            WaitFor(FocusWish.Press);
        return this;
    }

    /// <summary>Chooses the next button. Left and right change a slider, so from there Tab leads to the slider's own button, and then to the main one.</summary>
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
        if (!Focus.GoBack())
            WaitFor(FocusWish.Back);
        return this;
    }

    private static bool IsPrice(Component? widget) => widget.IsAlive() && widget.TryGetComponent<IPrice>(out var price) && !price.IsFree;

    /// <summary>Keeps a key for the moment when the page has opened. Some offers stand only for seconds.</summary>
    private void WaitFor(FocusWish wish) => _due = Age < UiFocus.EnteringTime ? wish : FocusWish.None;
}

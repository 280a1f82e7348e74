using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// The widget that keys and gamepads use. It goes from neighbour to neighbour, scrolls lists to where it is, and comes back to
/// where it was when a page closes. Presses are those of a finger, so a widget needs nothing for it.
/// </summary>
public sealed class UiFocus
{
    private const int Remembered = 16;
    private const float ScrollStep = 2;                 // notches of a wheel
    private const float EnteringTime = 1;               // seconds in which a page brings its widgets

    private readonly World _world;
    private readonly FocusSight _sight;
    private readonly List<Component> _past = [];
    private SceneObject? _page;
    private Rect _lastPlace;
    private ScrollView? _lastList;                      // around its widget, if any
    private double _pageStart;
    private bool _isStopgap;                            // nothing better could be reached yet
    private bool _isLed;                                // to its goal, which it has not reached yet

    internal UiFocus(World world) => (_world, _sight) = (world, new FocusSight(world));

    /// <summary>None while nothing can be used, or nobody has asked.</summary>
    public Component? Widget { get; private set; }

    /// <summary>What it covers on the screen, in pixels.</summary>
    public Rect Place => Widget.IsAlive() ? FocusSight.PlaceOf(Widget) : default;

    /// <summary>Whether it fills the screen, so that there is nothing to point out.</summary>
    public bool IsGround => Widget.IsAlive() && _sight.IsGround(Widget);

    /// <summary>What the player is being shown. It goes there once, as soon as that can be reached.</summary>
    public Component? Goal
    {
        get;
        set => (field, _isLed) = (value, value is not null);
    }

    /// <summary>All widgets that it can go to now.</summary>
    public IEnumerable<Component> Widgets => _sight.Look(_page).Where(spot => !spot.IsGround).Select(spot => spot.Widget);

    /// <summary>Stays on its widget while that can be reached, and else finds the best one to go on with.</summary>
    /// <param name="page">Where to look first, such as the page in front.</param>
    public void Follow(SceneObject? page)
    {
        if (_page != page)
        {
            Forget();
            (_pageStart, _lastList) = (_world.Clock.UnscaledTime, null);
        }
        _page = page;
        if (_isLed && Goal.IsAlive() && Contains(_sight.Look(page), Goal))
        {
            _isLed = false;
            Choose(Goal);
        }
        var canStay = Widget.IsAlive() && Widget.IsActiveAndEnabled && _sight.CanBeReached(Widget);
        if (canStay && !(_isStopgap && _world.Clock.UnscaledTime < _pageStart + EnteringTime))
        {
            (_lastPlace, _lastList) = (Place, FocusSight.ViewAround(Widget!));
            return;
        }
        if (!canStay)
            Forget();
        if (_sight.Look(page) is not { Count: > 0 } spots)
            return;
        var start = FindStart(spots);
        Choose(start);
        _isStopgap = Is(start, FocusRole.Back) || _sight.IsGround(start);
    }

    /// <summary>Leaves its widget, but will remember it.</summary>
    public void Forget()
    {
        Release();
        // Nobody has chosen a stopgap, so nobody wants to come back to it.
        if (Widget.IsAlive() && !_isStopgap)
        {
            _past.Remove(Widget);
            _past.Add(Widget);
            if (_past.Count > Remembered)
                _past.RemoveAt(0);
        }
        Widget = null;
    }

    /// <summary>Goes to the neighbour, or scrolls on where there is none.</summary>
    /// <param name="way">Up, down, left or right.</param>
    /// <param name="isHeld">Whether it goes on by itself. Then it does not run past the end of a slider.</param>
    public void Move(Vector2 way, bool isHeld = false)
    {
        if (Widget is Slider slider && way.X != 0 && (slider.Step((int)way.X) || isHeld))
            return;
        if (Widget is IFocusMover mover && mover.Move(way))
            return;
        var spots = _sight.Look(_page);
        var next = Widget.IsAlive() ? FindNeighbour(spots, way) : FocusPath.Find(_lastPlace, null, spots, way, _world.Ui.Scale);
        if (next >= 0)
            Choose(spots[next].Widget);
        else if (Widget is Slider && way.Y < 0 && Find(FocusRole.Main) is { } main)
            Choose(main);                           // left and right do not lead there
        else
            Scroll(way);
    }

    /// <summary>Presses its widget down, until <see cref="Release"/>.</summary>
    public void Press()
    {
        if (!Widget.IsAlive())
            return;
        if (Widget is Slider)
        {
            GoOnBeside();
            return;
        }
        if (FocusSight.ViewAround(Widget) is { } view)
            view.Show(Box.Of(Widget.SceneObject));
        if (Widget is InputField field)
            field.Edit();
        else if (_sight.FindPoint(Widget) is { } point)
            _world.Ui.PressKeys(point);
    }

    public void Release() => _world.Ui.ReleaseKeys();

    /// <summary>Left and right move a slider, so a press leads on to the button behind it, such as the one that sells what was chosen.</summary>
    private void GoOnBeside()
    {
        var spots = _sight.Look(_page);
        if (FindNeighbour(spots, Vector2.UnitX) is var next and >= 0
            && spots[next].Place is var place && place.Min.Y < Place.Center.Y && place.Max.Y > Place.Center.Y)
        {
            Choose(spots[next].Widget);
        }
    }

    private int FindNeighbour(IReadOnlyList<FocusSpot> spots, Vector2 way) => FocusPath.Find(Place, FocusSight.ViewAround(Widget!), spots, way, _world.Ui.Scale);

    /// <summary>The widget in reach that is marked with a role. What the player is being shown is the main one.</summary>
    public Component? Find(FocusRole role)
    {
        var spots = _sight.Look(_page);
        var goal = role == FocusRole.Main && Goal.IsAlive() && Contains(spots, Goal) ? Goal : null;
        return goal is not null && IsOnPage(goal) ? goal : FindRole(spots, role) ?? goal;
    }

    /// <summary>The widget with news where it begins in play.</summary>
    public Component? FindNews() => FindFirst(_sight.Look(null), onlyNews: true, isInPlay: true);

    /// <summary>What a widget covers on the screen, in pixels.</summary>
    public static Rect PlaceOf(Component widget) => FocusSight.PlaceOf(widget);

    /// <summary>What is left to see of a widget's place where it is scrolled out of its list, in pixels. What keys are just scrolling to counts as there.</summary>
    public static Rect Clip(Rect place, Component widget) => FocusSight.Clip(place, widget);

    /// <summary>Presses the widget that is marked with a role; false when there is none in reach.</summary>
    public bool Press(FocusRole role)
    {
        if (Find(role) is not { } widget)
            return false;
        Choose(widget);
        Press();
        return true;
    }

    /// <summary>Presses the widget that it is on, if that is marked with the role.</summary>
    public bool PressHere(FocusRole role)
    {
        if (!Widget.IsAlive() || !Is(Widget, role))
            return false;
        Press();
        return true;
    }

    /// <summary>Presses what leads back: the button marked so, else whatever lies around the widgets in front.</summary>
    public void GoBack()
    {
        var spots = _sight.Look(_page);
        var way = FindRole(spots, FocusRole.Back);
        for (var i = 0; way is null && i < spots.Count; i++)
            way = spots[i].IsGround ? spots[i].Widget : null;
        if (way is null || _sight.FindPoint(way) is not { } point)
            return;
        _world.Ui.PressKeys(point);
        _world.Ui.ReleaseKeys();
    }

    /// <summary>Whether a press would reach the widget now.</summary>
    public bool CanReach(Component widget) => _world.Ui.IsListening && _sight.FindPoint(widget) is not null;

    private bool IsOnPage(Component widget) => _page is null || widget.SceneObject.Scene == _page.Scene;

    private static bool Is(Component widget, FocusRole role)
    {
        foreach (var component in widget.SceneObject.Components)
        {
            if (component is IFocusHint hint && component.IsActiveAndEnabled && hint.Role == role)
                return true;
        }
        return false;
    }

    private Component? FindRole(IReadOnlyList<FocusSpot> spots, FocusRole role)
    {
        var best = -1;
        for (var i = 0; i < spots.Count; i++)
        {
            if (Is(spots[i].Widget, role) && (best < 0 || IsBetter(spots[i], spots[best])))
                best = i;
        }
        return best < 0 ? null : spots[best].Widget;
    }

    /// <summary>Of two on the page the nearer counts, else the first, unless the other one hides it: nobody means what he hardly sees.</summary>
    private bool IsBetter(in FocusSpot next, in FocusSpot first)
    {
        if (IsOnPage(next.Widget) is var isOnPage && isOnPage != IsOnPage(first.Widget))
            return isOnPage;
        return _sight.LiesOver(next, first) || EffortOf(next.Widget) < EffortOf(first.Widget) && !_sight.LiesOver(first, next);
    }

    private static int EffortOf(Component widget)
    {
        var sum = 0;
        foreach (var component in widget.SceneObject.Components)
            sum += component is IFocusHint hint ? hint.Effort : 0;
        return sum;
    }

    private Component FindStart(IReadOnlyList<FocusSpot> spots)
    {
        if (_page is null && FindFirst(spots, onlyNews: true, isInPlay: true) is { } news)
            return news;
        if (FindInPlace(spots) is { } successor)
            return successor;
        for (var i = _past.Count - 1; i >= 0; i--)
        {
            if (_past[i].IsAlive() && IsOnPage(_past[i]) && Contains(spots, _past[i]) && !Is(_past[i], FocusRole.Idle))
                return _past[i];
        }
        if (FindRole(spots, FocusRole.Main) is { } main && IsOnPage(main))
            return main;
        if (_page is not null && FindRole(spots, FocusRole.Later) is { } later && IsOnPage(later))
            return later;
        return FindFirst(spots, onlyNews: false, isInPlay: _page is null)!;
    }

    /// <summary>What lies where its widget was until now, or beside that in the same list: what was bought has lost its price, or has left the list.</summary>
    private Component? FindInPlace(IReadOnlyList<FocusSpot> spots)
    {
        var (best, least, center) = (default(Component), float.PositiveInfinity, _lastPlace.Center);
        for (var i = 0; i < spots.Count && _lastList is not null; i++)
        {
            var place = spots[i].Place;
            if (spots[i].List == _lastList && Vector2.Distance(Vector2.Clamp(center, place.Min, place.Max), center) is var way && way < least)
                (best, least) = (spots[i].Widget, way);
        }
        return best;
    }

    private Component? FindFirst(IReadOnlyList<FocusSpot> spots, bool onlyNews, bool isInPlay)
    {
        Component? best = null;
        var least = float.PositiveInfinity;
        // What fills the screen is only for pages without anything else, and closing is nobody's first wish.
        for (var i = 0; i < spots.Count; i++)
        {
            var widget = spots[i].Widget;
            if (onlyNews && !Is(widget, FocusRole.News))
                continue;
            var effort = (spots[i].IsGround ? 1e7f : 0) + (IsOnPage(widget) ? 0 : 1e6f) + (Is(widget, FocusRole.Back) || Is(widget, FocusRole.Idle) || Is(widget, FocusRole.Later) ? 1e5f : 0);
            // In a page the first of its widgets; in play what is nearest to the hero.
            effort += isInPlay ? Vector2.Distance(spots[i].Place.Center, _world.Platform.Window.Size / 2) : i;
            if (effort < least)
                (best, least) = (widget, effort);
        }
        return best;
    }

    private static bool Contains(IReadOnlyList<FocusSpot> spots, Component widget)
    {
        for (var i = 0; i < spots.Count; i++)
        {
            if (spots[i].Widget == widget)
                return true;
        }
        return false;
    }

    /// <summary>Goes to a widget and scrolls it into sight.</summary>
    public void Choose(Component widget)
    {
        if (Widget != widget)
            Forget();
        _isStopgap = false;
        if (Widget == widget)
            return;
        Widget = widget;
        if (FocusSight.ViewAround(widget) is { } view)
            view.Show(Box.Of(widget.SceneObject), glides: true);
        _lastPlace = Place;
    }

    private void Scroll(Vector2 way)
    {
        if (Widget.IsAlive() && FocusSight.ViewAround(Widget) is { } around)
        {
            around.OnPointerScroll(new PointerEvent { Scroll = way * ScrollStep });
            return;
        }
        if (_world.Ui.FindHit(_world.Platform.Window.Size / 2, out _) is not { } hit)
            return;
        for (var level = hit.Transform; level is not null; level = level.Parent)
        {
            if (!level.SceneObject.TryGetComponent<ScrollView>(out var view))
                continue;
            view.OnPointerScroll(new PointerEvent { Scroll = way * ScrollStep });
            return;
        }
    }
}

using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Lets keys and gamepads use the widgets. They press like a finger, so most widgets need no code for keys.</summary>
public sealed partial class UiFocus
{
    /// <summary>Seconds in which the widgets of a new page may still be coming.</summary>
    public const float EnteringTime = 1;

    private const int Remembered = 16;
    private const float ScrollStep = 2;                 // notches of a wheel

    private readonly World _world;
    private readonly FocusSight _sight;
    private readonly List<Component> _past = [];
    private SceneObject? _page;
    private Rect _lastPlace;
    private ScrollView? _lastList;                      // the list around the widget that had the focus last on this page, if any
    private double _pageStart;
    private bool _isStopgap;                            // whether the focus took its widget only because no better one could be reached yet
    private bool _isLed;                                // whether the focus has still to go to its goal

    internal UiFocus(World world) => (_world, _sight) = (world, new FocusSight(world));

    /// <summary>The widget that has the focus.</summary>
    public Component? Widget { get; private set; }

    /// <summary>The part of the screen that the widget covers, in pixels.</summary>
    public Rect Place => Widget.IsAlive() ? FocusSight.PlaceOf(Widget) : default;

    /// <summary>Whether the widget covers more than half of the window. No frame is drawn around it then.</summary>
    public bool IsGround => Widget.IsAlive() && _sight.IsGround(Widget);

    /// <summary>The widget to which the focus is led, such as the button that the tutorial shows.</summary>
    public Component? Goal
    {
        get;
        set => (field, _isLed) = (value, value is not null);
    }

    /// <summary>All widgets in reach, without the ground behind them.</summary>
    public IEnumerable<Component> Widgets => _sight.Look(_page).Where(spot => !spot.IsGround).Select(spot => spot.Widget);

    /// <summary>Keeps the focus on its widget, or finds a better one.</summary>
    /// <param name="page">The page in front; null if there is none.</param>
    public void Follow(SceneObject? page)
    {
        if (_page != page)
        {
            Clear();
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
            Clear();
        if (_sight.Look(page) is not { Count: > 0 } spots)
            return;
        var start = FindStart(spots);
        Choose(start);
        _isStopgap = Is(start, FocusRole.Back) || _sight.IsGround(start);
    }

    /// <summary>Takes the focus from its widget.</summary>
    public void Clear()
    {
        Release();
        // The player did not choose a stopgap, so the focus need not come back to it.
        if (Widget.IsAlive() && !_isStopgap)
        {
            _past.Remove(Widget);
            _past.Add(Widget);
            if (_past.Count > Remembered)
                _past.RemoveAt(0);
        }
        Widget = null;
    }

    /// <summary>Moves the focus to the neighbour, or scrolls on where there is none.</summary>
    /// <param name="way">Up, down, left or right.</param>
    /// <param name="isHeld">Whether the key is held down. A slider that cannot move further then keeps the focus.</param>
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
            Choose(main);                           // left and right move the slider, so down leads to the main button
        else
            Scroll(way);
    }

    /// <summary>Uses the widget that has the focus. A button stays pressed until <see cref="Release"/>.</summary>
    public void Press()
    {
        if (!Widget.IsAlive())
            return;
        if (Widget is Slider)
        {
            // Left and right move the slider, so a press leads on to the button to its right.
            if (FindBeside(Vector2.UnitX) is { } own)
                Choose(own);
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

    /// <inheritdoc cref="FocusSight.PlaceOf(Component)"/>
    public static Rect PlaceOf(Component widget) => FocusSight.PlaceOf(widget);

    /// <inheritdoc cref="FocusSight.Clip"/>
    public static Rect Clip(Rect place, Component widget) => FocusSight.Clip(place, widget);

    /// <summary>Presses the widget that <see cref="Find"/> finds for a role; false when there is none.</summary>
    public bool Press(FocusRole role)
    {
        if (Find(role) is not { } widget)
            return false;
        Choose(widget);
        Press();
        return true;
    }

    /// <summary>Presses the widget that has the focus, if the widget is marked with the role.</summary>
    public bool PressHere(FocusRole role)
    {
        if (!Widget.IsAlive() || !Is(Widget, role))
            return false;
        Press();
        return true;
    }

    /// <summary>Presses the button that leads back or, without one, the ground behind the widgets.</summary>
    public bool GoBack()
    {
        var spots = _sight.Look(_page);
        var way = FindRole(spots, FocusRole.Back);
        for (var i = 0; way is null && i < spots.Count; i++)
            way = spots[i].IsGround ? spots[i].Widget : null;
        if (way is null || _sight.FindPoint(way) is not { } point)
            return false;
        _world.Ui.PressKeys(point);
        _world.Ui.ReleaseKeys();
        return true;
    }

    /// <summary>Whether a press would reach the widget now.</summary>
    public bool CanReach(Component widget) => _world.Ui.IsListening && _sight.FindPoint(widget) is not null;

    /// <summary>Gives the focus to a widget and scrolls the widget into sight.</summary>
    public void Choose(Component widget)
    {
        if (Widget != widget)
            Clear();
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

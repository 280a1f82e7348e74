using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Knows which widget is under the mouse, so that the player sees what a click would press.</summary>
internal sealed class PointerHover(World world)
{
    /// <summary>Ticks between two checks of what lies under a resting mouse.</summary>
    private const int Pause = 6;

    private readonly PointerHandlers _handlers = new(world);
    private readonly FocusSight _sight = new(world);
    private Vector2? _place;                    // null while fingers are in use
    private int _rest;

    /// <summary>The widget that a click would press now.</summary>
    public Component? Widget { get; private set; }

    public void Follow(in PointerChange change)
    {
        _place = change.Pointer == PointerChange.Mouse ? change.Position : null;
        _rest = 0;
    }

    /// <param name="held">The gesture of the mouse while its button is down.</param>
    public void Look(PointerEvent? held)
    {
        if (_rest-- > 0 && (Widget is null || Widget.IsAlive()))
            return;
        _rest = Pause;
        var widget = Find(held);
        if (widget == Widget)
            return;
        var pointer = new PointerEvent { Position = _place ?? default, PressPosition = _place ?? default };
        if (Widget.IsAlive())
            _handlers.Send(Widget.SceneObject, PointerStep.Leave, pointer);
        Widget = widget;
        _handlers.Send(widget?.SceneObject, PointerStep.Enter, pointer);
    }

    private Component? Find(PointerEvent? held)
    {
        if (_place is not { } place || !world.Ui.IsListening || world.Ui.FindHit(place, out _)?.SceneObject is not { } hit)
            return null;
        var target = PointerHandlers.Find(hit, PointerStep.Click) ?? PointerHandlers.Find(hit, PointerStep.Down);
        if (target is null || (held is not null && held.Pressed != target))
            return null;
        // The shade behind a popup takes clicks too. The cursor still stays an arrow there, as the shade is no button.
        return FocusSight.FindWidget(target) is { } widget && !_sight.IsGround(widget) ? widget : null;
    }
}

using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Turns what mouse, fingers and keys do into events for the widgets they meet.</summary>
internal sealed class PointerRouter(World world)
{
    private readonly PointerHandlers _handlers = new(world);
    private readonly PointerEvent?[] _gestures = new PointerEvent?[PointerChange.Keys + 1];

    /// <summary>The gesture of the mouse while its button is down.</summary>
    public PointerEvent? Held => _gestures[PointerChange.Mouse];

    public void Route(in PointerChange change)
    {
        switch (change.Phase)
        {
            case PointerPhase.Pressed:
                Press(change.Pointer, change.Position);
                break;
            case PointerPhase.Moved:
                Move(change.Pointer, change.Position);
                break;
            case PointerPhase.Released:
                Release(change.Pointer, change.Position);
                break;
            case PointerPhase.Canceled:
                End(change.Pointer);
                break;
            case PointerPhase.Scrolled:
                Scroll(change);
                break;
        }
    }

    public void Press(int pointer, Vector2 at)
    {
        End(pointer);
        if (world.Ui.FindHit(at, out var camera)?.SceneObject is not { } hit)
            return;
        var gesture = new PointerEvent { Pointer = pointer, Position = at, PressPosition = at, PressCamera = camera };
        _gestures[pointer] = gesture;
        gesture.Clickable = PointerHandlers.Find(hit, PointerStep.Click);
        gesture.Draggable = PointerHandlers.Find(hit, PointerStep.Drag);
        gesture.Pressed = PointerHandlers.Find(hit, PointerStep.Down) ?? gesture.Clickable;
        _handlers.Send(gesture.Pressed, PointerStep.Down, gesture);
        _handlers.Send(gesture.Draggable, PointerStep.DragReady, gesture);
    }

    public void Move(int pointer, Vector2 to)
    {
        if (_gestures[pointer] is not { } gesture || gesture.Position == to)
            return;
        DropWhatIsOff(gesture);
        (gesture.Delta, gesture.Position) = (to - gesture.Position, to);
        if (gesture.Dragged is null)
        {
            var way = Vector2.Distance(to, gesture.PressPosition) / world.Ui.Scale;
            // After a long pull, the player wanted to drag something, not to click.
            gesture.IsUsed |= way > PointerEvent.Pull;
            if (gesture.Draggable is null || way < gesture.DragThreshold)
                return;
            gesture.Dragged = gesture.Draggable;
            gesture.IsUsed = true;
            _handlers.Send(gesture.Dragged, PointerStep.DragBegin, gesture);
            if (gesture.Pressed != gesture.Draggable)
                LetGo(gesture);
        }
        _handlers.Send(gesture.Dragged, PointerStep.Drag, gesture);
    }

    public void Release(int pointer, Vector2 at)
    {
        Move(pointer, at);
        if (_gestures[pointer] is not { } gesture)
            return;
        _gestures[pointer] = null;
        DropWhatIsOff(gesture);
        gesture.Delta = Vector2.Zero;
        _handlers.Send(gesture.Pressed, PointerStep.Up, gesture);
        if (gesture.Clickable is { } clickable && world.Ui.FindHit(at, out _) is { } hit && PointerHandlers.Find(hit.SceneObject, PointerStep.Click) == clickable)
            _handlers.Send(clickable, PointerStep.Click, gesture);
        EndDrag(gesture);
    }

    /// <inheritdoc cref="UiSystem.TakeFingers"/>
    public void HandOver(SceneObject element)
    {
        Watch();
        foreach (var gesture in _gestures)
        {
            if (gesture is null || (gesture.Dragged ?? gesture.Pressed ?? element) != element || world.Ui.FindHit(gesture.PressPosition, out _)?.SceneObject != element)
                continue;
            var place = gesture.Position;
            (gesture.Pressed, gesture.Draggable, gesture.Dragged, gesture.Position) = (element, element, null, gesture.PressPosition);
            _handlers.Send(element, PointerStep.Down, gesture);
            Move(gesture.Pointer, place);
        }
    }

    /// <summary>Gives the rest of a gesture to another element, unless the gesture has ended.</summary>
    public bool PassOn(PointerEvent gesture, SceneObject element)
    {
        if (_gestures[gesture.Pointer] != gesture)
            return false;
        LetGo(gesture);
        _handlers.Send(gesture.Dragged, PointerStep.DragEnd, gesture);
        var place = gesture.Position;
        gesture.Pressed = gesture.Draggable = gesture.Dragged = element;
        gesture.Position = gesture.PressPosition;
        foreach (var step in (ReadOnlySpan<PointerStep>)[PointerStep.Down, PointerStep.DragReady, PointerStep.DragBegin])
            _handlers.Send(element, step, gesture);
        gesture.Position = place;
        return true;
    }

    public void ReleaseInPlace(int pointer)
    {
        if (_gestures[pointer] is { } gesture)
            Release(pointer, gesture.Position);
    }

    /// <summary>Ends a gesture without a click.</summary>
    public void End(int pointer)
    {
        if (_gestures[pointer] is not { } gesture)
            return;
        _gestures[pointer] = null;
        DropWhatIsOff(gesture);
        LetGo(gesture);
        EndDrag(gesture);
    }

    public void EndAll()
    {
        for (var pointer = 0; pointer < _gestures.Length; pointer++)
            End(pointer);
    }

    public void EndDrag(PointerEvent gesture)
    {
        var dragged = gesture.Dragged;
        (gesture.Draggable, gesture.Clickable, gesture.Dragged) = (null, null, null);
        _handlers.Send(dragged, PointerStep.DragEnd, gesture);
    }

    /// <summary>Lets go of elements that were switched off. They get no more events of the gesture, even if they come back.</summary>
    public void Watch()
    {
        foreach (var gesture in _gestures)
        {
            if (gesture is not null)
                DropWhatIsOff(gesture);
        }
    }

    private void Scroll(in PointerChange change)
    {
        if (world.Ui.FindHit(change.Position, out var camera) is not { } hit)
            return;
        var wheel = new PointerEvent { Pointer = change.Pointer, Position = change.Position, PressPosition = change.Position, PressCamera = camera, Scroll = change.Scroll };
        _handlers.Send(PointerHandlers.Find(hit.SceneObject, PointerStep.Scroll), PointerStep.Scroll, wheel);
    }

    private void LetGo(PointerEvent gesture)
    {
        var pressed = gesture.Pressed;
        (gesture.Pressed, gesture.Clickable) = (null, null);
        _handlers.Send(pressed, PointerStep.Up, gesture);
    }

    private static void DropWhatIsOff(PointerEvent gesture)
    {
        if (gesture.Pressed is { IsActiveInHierarchy: false })
            gesture.Pressed = null;
        if (gesture.Clickable is { IsActiveInHierarchy: false })
            gesture.Clickable = null;
        if (gesture.Draggable is { IsActiveInHierarchy: false })
            gesture.Draggable = null;
        if (gesture.Dragged is { IsActiveInHierarchy: false })
            gesture.Dragged = null;
    }
}

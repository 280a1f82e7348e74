using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class UiSystem
{
    /// <summary>Whether widgets take presses now.</summary>
    internal bool IsListening => _world.Input.Pointing.IsEnabled && _world.Find<UiInput>(includeInactive: true) is null or { IsActiveAndEnabled: true };

    /// <summary>Ends a drag before the pointer is lifted.</summary>
    public void EndDrag(PointerEvent gesture) => _pointers.EndDrag(gesture);

    /// <summary>Gives a press or a drag to another element.</summary>
    /// <returns>False if the gesture has ended already.</returns>
    public bool PassOn(PointerEvent gesture, Component element) => _pointers.PassOn(gesture, element.SceneObject);

    /// <summary>Hands a press over to an element that has just appeared in the place of the pressed element.</summary>
    public void TakeFingers(Component element) => _pointers.HandOver(element.SceneObject);

    /// <summary>Clicks an element as a player would, without waiting for a tick.</summary>
    /// <exception cref="InvalidOperationException">A press would not reach the element now.</exception>
    public void Click(Component element)
    {
        Press(element);
        Release();
    }

    /// <summary>Presses an element and holds it, until <see cref="Release"/>.</summary>
    /// <param name="at">A point of the screen in pixels; null for the middle of the element.</param>
    /// <exception cref="InvalidOperationException">A press would not reach the element now.</exception>
    public void Press(Component element, Vector2? at = null)
    {
        if (!IsListening)
            throw new InvalidOperationException($"'{element.SceneObject.Path}' cannot be pressed: the interface takes no input now.");
        LayoutAll();
        var box = Box.Of(element.SceneObject);
        var point = at ?? Canvas.Above(element.Transform)?.GetScreenPoint(element.Transform.TransformPoint(new Vector3(box.Rect.Center, 0))) ?? default;
        var hit = FindHit(point, out _);
        if (hit is null || !IsAtOrBelow(hit.Transform, element.Transform))
            throw new InvalidOperationException($"'{element.SceneObject.Path}' cannot be pressed at {point}: {(hit is null ? "nothing there takes touches" : $"'{hit.SceneObject.Path}' does")}.");
        _pointers.Press(PointerChange.Mouse, point);
    }

    /// <summary>Moves the pressed pointer to a point of the screen.</summary>
    public void DragTo(Vector2 point) => _pointers.Move(PointerChange.Mouse, point);

    /// <summary>Lifts the pointer where it is.</summary>
    public void Release() => _pointers.ReleaseInPlace(PointerChange.Mouse);

    /// <summary>Presses a point of the screen when the player uses keys. They have a pointer of their own, so that they do not disturb the mouse.</summary>
    internal void PressKeys(Vector2 at)
    {
        if (IsListening)
            _pointers.Press(PointerChange.Keys, at);
    }

    internal void ReleaseKeys() => _pointers.ReleaseInPlace(PointerChange.Keys);

    /// <summary>The topmost widget that takes touches at a point of the screen.</summary>
    internal Graphic? FindHit(Vector2 screen, out Camera? camera)
    {
        LayoutAll();
        for (var i = _canvases.Count - 1; i >= 0; i--)
        {
            if (_canvases[i].FindHit(screen, out camera) is { } hit)
                return hit;
        }
        camera = null;
        return null;
    }

    /// <summary>Sends the pointer events of this tick.</summary>
    internal void RoutePointers()
    {
        _pointers.Watch();
        foreach (ref readonly var change in _world.Input.PointerChanges)
        {
            _hover.Follow(change);
            if (IsListening)
                _pointers.Route(change);
        }
        if (!IsListening)
            EndAllGestures();
        _hover.Look(_pointers.Held);
    }

    /// <summary>Ends every press and drag without a click.</summary>
    internal void EndAllGestures() => _pointers.EndAll();
}

namespace Tidemark.Game;

/// <summary>A list inside another list. It passes on drags that are not in its own direction.</summary>
public sealed class NestedScrollRect : ScrollView
{
    private ScrollView? _outer;
    private Component[] _linkedHandlers = [];
    private bool _retranslated;

    /// <summary>Raised when a finger or the mouse presses the list, even if no drag follows.</summary>
    public event Action<PointerEvent>? InitializePotentialDrag;

    // Raised for every drag, even one that is passed on.
    public event Action<PointerEvent>? BeginDrag;
    public event Action<PointerEvent>? Drag;
    public event Action<PointerEvent>? EndDrag;

    public override void OnDragReady(PointerEvent pointer)
    {
        if (!_outer.IsAlive())
            FindLinkedHandlers();
        PassOn<IDragReady>(pointer, static (handler, now) => handler.OnDragReady(now));
        base.OnDragReady(pointer);
        InitializePotentialDrag?.Invoke(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        var (across, upright) = (MathF.Abs(pointer.Delta.X), MathF.Abs(pointer.Delta.Y));
        _retranslated = across > upright && !IsHorizontal || upright > across && !IsVertical;
        if (_retranslated)
            PassOn<IDragBegin>(pointer, static (handler, now) => handler.OnDragBegin(now));
        else
            base.OnDragBegin(pointer);
        BeginDrag?.Invoke(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (_retranslated)
            PassOn<IDrag>(pointer, static (handler, now) => handler.OnDrag(now));
        else
            base.OnDrag(pointer);
        Drag?.Invoke(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        if (_retranslated)
            PassOn<IDragEnd>(pointer, static (handler, now) => handler.OnDragEnd(now));
        else
            base.OnDragEnd(pointer);
        _retranslated = false;
        EndDrag?.Invoke(pointer);
    }

    private void PassOn<T>(PointerEvent pointer, Action<T, PointerEvent> tell)
    {
        foreach (var handler in _linkedHandlers)
        {
            if (handler is T listener)
                tell(listener, pointer);
        }
    }

    /// <summary>Finds the components to which drags are passed on.</summary>
    private void FindLinkedHandlers()
    {
        _linkedHandlers = [];
        _outer = Transform.Parent?.SceneObject.GetComponentInParent<ScrollView>();
        if (_outer is null)
        {
            Log.Warning("Failed to get LinkedComponents");
            return;
        }
        var handlers = new List<IPointerHandler>();
        _outer.SceneObject.GetComponents(handlers);
        _linkedHandlers = [_outer, .. handlers.Cast<Component>().Where(handler => handler != _outer)];
    }
}

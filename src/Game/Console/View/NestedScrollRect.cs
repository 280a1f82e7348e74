namespace Tidemark.Game;

/// <summary>A list inside something that scrolls too: it takes the drags along its own direction and passes on all others.</summary>
public sealed class NestedScrollRect : ScrollView
{
    private ScrollView? _outer;
    private Component[] _linkedHandlers = [];
    private bool _retranslated;

    /// <summary>A finger lies on the list.</summary>
    public event Action<PointerEvent>? InitializePotentialDrag;

    public override void OnDragReady(PointerEvent pointer)
    {
        foreach (var handler in FindLinkedHandlers())
            (handler as IDragReady)?.OnDragReady(pointer);
        base.OnDragReady(pointer);
        InitializePotentialDrag?.Invoke(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        var (across, upright) = (MathF.Abs(pointer.Delta.X), MathF.Abs(pointer.Delta.Y));
        _retranslated = across > upright && !IsHorizontal || upright > across && !IsVertical;
        if (!_retranslated)
        {
            base.OnDragBegin(pointer);
            return;
        }
        foreach (var handler in FindLinkedHandlers())
            (handler as IDragBegin)?.OnDragBegin(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (!_retranslated)
        {
            base.OnDrag(pointer);
            return;
        }
        foreach (var handler in FindLinkedHandlers())
            (handler as IDrag)?.OnDrag(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        if (!_retranslated)
        {
            base.OnDragEnd(pointer);
            return;
        }
        _retranslated = false;
        foreach (var handler in FindLinkedHandlers())
            (handler as IDragEnd)?.OnDragEnd(pointer);
    }

    /// <summary>The next view around this one, and what else listens to pointers there.</summary>
    private Component[] FindLinkedHandlers()
    {
        if (_outer.IsAlive())
            return _linkedHandlers;
        _outer = Transform.Parent?.SceneObject.GetComponentInParent<ScrollView>();
        if (_outer is null)
            return [];
        var handlers = new List<IPointerHandler>();
        _outer.SceneObject.GetComponents(handlers);
        return _linkedHandlers = [_outer, .. handlers.Cast<Component>().Where(handler => handler != _outer)];
    }
}

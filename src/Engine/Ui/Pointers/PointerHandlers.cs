namespace Tidemark.Engine;

/// <summary>Knows which components take a pointer event and calls them.</summary>
internal sealed class PointerHandlers(World world)
{
    /// <summary>The object that takes the event now: the given one, or its nearest parent with a component for the event.</summary>
    public static SceneObject? Find(SceneObject place, PointerStep step)
    {
        for (var level = place.Transform; level is not null; level = level.Parent)
        {
            foreach (var component in level.SceneObject.Components)
            {
                if (component.IsActiveAndEnabled && Handles(component, step))
                    return level.SceneObject;
            }
        }
        return null;
    }

    private static bool Handles(Component component, PointerStep step) => step switch
    {
        PointerStep.Down => component is IPointerDown,
        PointerStep.Up => component is IPointerUp,
        PointerStep.Click => component is IPointerClick,
        PointerStep.DragReady => component is IDragReady,
        PointerStep.DragBegin => component is IDragBegin,
        PointerStep.Drag => component is IDrag,
        PointerStep.DragEnd => component is IDragEnd,
        PointerStep.Enter => component is IPointerEnter,
        PointerStep.Leave => component is IPointerLeave,
        _ => component is IPointerScroll,
    };

    /// <summary>Passes an event on to those components of an object that handle it.</summary>
    public void Send(SceneObject? target, PointerStep step, PointerEvent gesture)
    {
        // By index: a handler may add and remove components.
        for (var i = 0; i < target?.Components.Length; i++)
        {
            var component = target.Components[i];
            if (!component.IsActiveAndEnabled || !Handles(component, step))
                continue;
            try
            {
                Call(component, step, gesture);
            }
            catch (Exception error)
            {
                world.Report(error, component);
            }
        }
    }

    private static void Call(Component component, PointerStep step, PointerEvent gesture)
    {
        switch (step)
        {
            case PointerStep.Down:
                ((IPointerDown)component).OnPointerDown(gesture);
                break;
            case PointerStep.Up:
                ((IPointerUp)component).OnPointerUp(gesture);
                break;
            case PointerStep.Click:
                ((IPointerClick)component).OnPointerClick(gesture);
                break;
            case PointerStep.DragReady:
                ((IDragReady)component).OnDragReady(gesture);
                break;
            case PointerStep.DragBegin:
                ((IDragBegin)component).OnDragBegin(gesture);
                break;
            case PointerStep.Drag:
                ((IDrag)component).OnDrag(gesture);
                break;
            case PointerStep.DragEnd:
                ((IDragEnd)component).OnDragEnd(gesture);
                break;
            case PointerStep.Scroll:
                ((IPointerScroll)component).OnPointerScroll(gesture);
                break;
            case PointerStep.Enter:
                ((IPointerEnter)component).OnPointerEnter(gesture);
                break;
            case PointerStep.Leave:
                ((IPointerLeave)component).OnPointerLeave(gesture);
                break;
        }
    }
}

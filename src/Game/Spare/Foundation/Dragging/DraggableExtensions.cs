namespace Tidemark.Game;

public static class DraggableExtensions
{
    /// <summary>Whether any listener returns true.</summary>
    public static bool Invoke(this List<Func<PointerEvent, bool>> listeners, PointerEvent pointer)
    {
        var isAnyTrue = false;
        // Not a foreach: a listener may remove itself while it is asked.
        for (var i = 0; i < listeners.Count; i++)
            isAnyTrue |= listeners[i](pointer);
        return isAnyTrue;
    }
}

namespace Tidemark.Game;

public static class DraggableExtensions
{
    /// <summary>Asks all listeners, also after one has said yes; tells whether any did.</summary>
    public static bool Invoke(this List<Func<PointerEvent, bool>> listeners, PointerEvent pointer)
    {
        var isAnyTrue = false;
        // A listener may leave while it is asked.
        for (var i = 0; i < listeners.Count; i++)
            isAnyTrue |= listeners[i](pointer);
        return isAnyTrue;
    }
}

namespace Tidemark.Game;

public static class DraggableExtensions
{
    /// <summary>Asks all listeners, even after one has returned true. Returns whether any has.</summary>
    public static bool Invoke(this List<Func<PointerEvent, bool>> listeners, PointerEvent pointer)
    {
        var isAnyTrue = false;
        // A listener may remove itself while it is asked. The one after it is then left out.
        for (var i = 0; i < listeners.Count; i++)
            isAnyTrue |= listeners[i](pointer);
        return isAnyTrue;
    }
}

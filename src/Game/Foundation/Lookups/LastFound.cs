namespace Tidemark.Game;

/// <summary>Finds the one component of a class, and remembers it. The reference is weak, or the component could keep its whole level in memory.</summary>
internal sealed class LastFound<T> where T : Component
{
    private readonly WeakReference<T?> _last = new(null);

    public static T? Instance => World.Current.State<LastFound<T>>().Find();

    private T? Find()
    {
        if (_last.TryGetTarget(out var last) && last.IsAlive())
            return last;
        var found = World.Current.Find<T>();
        _last.SetTarget(found);
        return found;
    }
}

namespace Tidemark.Game;

/// <summary>Knows all components of its class that are switched on, and finds one by a key that each component defines.</summary>
public abstract class TypedInstanceBehaviour<TKey, T> : MultiInstanceBehaviour<T> where T : TypedInstanceBehaviour<TKey, T>
{
    public abstract TKey Type { get; }

    /// <summary>The component with this key. If there are several, the one that was switched on first.</summary>
    public static T? GetInstance(TKey key)
    {
        foreach (var instance in GetInstances())
        {
            if (EqualityComparer<TKey>.Default.Equals(instance.Type, key))
                return instance;
        }
        return null;
    }
}

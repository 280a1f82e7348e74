namespace Tidemark.Game;

/// <summary>Finds a component of its class by a key, if the component is switched on.</summary>
public abstract class TypedInstanceBehaviour<TKey, T> : MultiInstanceBehaviour<T> where T : TypedInstanceBehaviour<TKey, T>
{
    public abstract TKey Type { get; }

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

namespace Tidemark.Game;

/// <summary>Knows all components of its class that are switched on, and finds one by a key that each component defines.</summary>
public abstract class TypedInstanceBehaviour<TKey, T> : Component where T : TypedInstanceBehaviour<TKey, T>
{
    public abstract TKey Type { get; }

    private static List<T> Instances => World.Current.State<Registry>().Instances;

    /// <summary>The component with this key. If there are several, the one that was switched on first.</summary>
    public static T? GetInstance(TKey key)
    {
        foreach (var instance in Instances)
        {
            if (EqualityComparer<TKey>.Default.Equals(instance.Type, key))
                return instance;
        }
        return null;
    }

    /// <inheritdoc cref="MultiInstanceBehaviour{T}.GetInstances"/>
    public static IReadOnlyList<T> GetInstances() => Instances;

    protected override void OnEnabled() => Instances.Add((T)this);
    protected override void OnDisabled() => Instances.Remove((T)this);

    private sealed class Registry
    {
        public List<T> Instances { get; } = [];
    }
}

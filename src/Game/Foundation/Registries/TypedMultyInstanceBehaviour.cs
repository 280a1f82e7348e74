namespace Tidemark.Game;

/// <summary>Finds the components of its class that are switched on, by a key from the content.</summary>
public abstract class TypedMultyInstanceBehaviour<TKey, T> : Component
    where TKey : notnull
    where T : TypedMultyInstanceBehaviour<TKey, T>
{
    [Authored(IsMain = true)] private TKey _type = default!;

    protected TKey Type => _type;

    /// <summary>To switch off several components, go through the list backwards.</summary>
    public static IReadOnlyList<T> GetInstances(TKey key) => Find(key);

    protected override void OnEnabled() => Find(Type).Add((T)this);
    protected override void OnDisabled() => Find(Type).Remove((T)this);

    private static List<T> Find(TKey key)
    {
        var known = World.Current.State<Registry>().Instances;
        if (!known.TryGetValue(key, out var instances))
            known.Add(key, instances = []);
        return instances;
    }

    private sealed class Registry
    {
        public Dictionary<TKey, List<T>> Instances { get; } = [];
    }
}

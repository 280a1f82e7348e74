using System.Runtime.CompilerServices;

namespace Tidemark.Game;

/// <summary>A component that can be found by its class and its key while it is switched on.</summary>
public abstract class ZoneMultyInstanceBehaviour<TKey, T> : Component where TKey : class where T : ZoneMultyInstanceBehaviour<TKey, T>
{
    /// <summary>The key of the component. Null if the component can be found only by its class.</summary>
    public abstract TKey? Type { get; }

    private static Registry Known => World.Current.State<Registry>();

    /// <summary>The components, in the order in which they were switched on. The list follows every change.</summary>
    public static IReadOnlyList<T> GetInstances(TKey key) => Known.Of(key);

    /// <inheritdoc cref="GetInstances(TKey)"/>
    public static IReadOnlyList<T> GetInstances() => Known.All;

    protected override void OnEnabled()
    {
        Known.All.Add((T)this);
        if (Type is { } key)
            Known.Of(key).Add((T)this);
    }

    protected override void OnDisabled()
    {
        Known.All.Remove((T)this);
        if (Type is { } key)
            Known.Of(key).Remove((T)this);
    }

    private sealed class Registry
    {
        // An ordinary dictionary would keep old levels in memory, as its keys belong to them.
        private readonly ConditionalWeakTable<TKey, List<T>> _byKey = [];

        public List<T> All { get; } = [];

        public List<T> Of(TKey key) => _byKey.GetValue(key, static _ => []);
    }
}

namespace Tidemark.Game;

/// <summary>Knows all components of its class that are on.</summary>
public abstract class MultiInstanceBehaviour<T> : Component where T : MultiInstanceBehaviour<T>
{
    private static List<T> Instances => World.Current.State<Registry>().Instances;

    /// <summary>The living list, in the order in which they came on. Walk from the end if you switch any of them.</summary>
    public static IReadOnlyList<T> GetInstances() => Instances;

    protected override void OnEnabled() => Instances.Add((T)this);
    protected override void OnDisabled() => Instances.Remove((T)this);

    private sealed class Registry
    {
        public List<T> Instances { get; } = [];
    }
}

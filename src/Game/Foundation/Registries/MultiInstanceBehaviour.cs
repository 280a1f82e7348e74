namespace Tidemark.Game;

/// <summary>Knows all components of its class that are switched on.</summary>
public abstract class MultiInstanceBehaviour<T> : Component where T : MultiInstanceBehaviour<T>
{
    private static List<T> Instances => World.Current.State<Registry>().Instances;

    /// <summary>The components that are switched on. To switch off several, go through the list backwards.</summary>
    public static IReadOnlyList<T> GetInstances() => Instances;

    protected override void OnEnabled() => Instances.Add((T)this);
    protected override void OnDisabled() => Instances.Remove((T)this);

    private sealed class Registry
    {
        public List<T> Instances { get; } = [];
    }
}

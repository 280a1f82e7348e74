namespace Tidemark.Game.Edition;

/// <summary>A component that exists once and outlives all scenes.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>, new()
{
    public static T inst => Record.Value as T ?? Create();

    private static InstanceCache<T> Record => World.Current.State<InstanceCache<T>>();

    protected override void OnCreated()
    {
        if (Record.Value is null)
        {
            Record.Value = this;
            World.Keep(SceneObject);
        }
        foreach (var other in World.FindAll<T>(includeInactive: true))
        {
            if (other != Record.Value)
                World.Destroy(other.SceneObject);
        }
    }

    private static T Create() => World.Current.CreateObject(typeof(T).FullName!).AddComponent<T>();
}

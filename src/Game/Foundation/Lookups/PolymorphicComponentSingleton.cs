namespace Tidemark.Game;

/// <summary>The base class of a component that exists only once, for example the HUD. Its static methods find or create the component, and remember it.</summary>
public abstract class PolymorphicComponentSingleton<TAbstraction> : Component where TAbstraction : class
{
    public static bool HasInstance => Cache.Value is not null;

    private static InstanceCache<PolymorphicComponentSingleton<TAbstraction>> Cache => World.Current.State<InstanceCache<PolymorphicComponentSingleton<TAbstraction>>>();

    /// <summary>Finds the component on an active object, or creates one that outlives all scenes.</summary>
    public static TImplementation? GetInstance<TImplementation>(bool allowCreate = true, bool allowNull = false) where TImplementation : Component
    {
        if (!HasInstance)
            Store(World.Current.Find<TImplementation>() ?? (allowCreate ? Create<TImplementation>() : null), allowNull);
        return Cache.Value as TImplementation;
    }

    public static TImplementation? GetInstance<TImplementation>(Func<TImplementation?> factory, bool allowNull = false) where TImplementation : Component
    {
        if (!HasInstance)
            Store(factory(), allowNull);
        return Cache.Value as TImplementation;
    }

    public static TImplementation? GetInstanceOnScene<TImplementation>(bool allowNull = false) where TImplementation : Component =>
        GetInstance<TImplementation>(allowCreate: false, allowNull);

    /// <summary>Creates a missing component from a prefab.</summary>
    public static TImplementation? GetInstanceFromResources<TImplementation>(string path, bool allowNull = false) where TImplementation : Component =>
        GetInstance(() => Resources.Find<TImplementation>(path) is { } template ? World.Current.Instantiate(template) : null, allowNull);

    public static TImplementation? GetInstanceFromServiceContainer<TImplementation>(bool allowNull = false) where TImplementation : Component =>
        GetInstance(AppHost.ServiceContainer.GetService<TImplementation>, allowNull);

    private static void Store<TImplementation>(TImplementation? found, bool allowNull) where TImplementation : Component
    {
        PolymorphicSingletonUtils.AssertEngineInstanceExists<TImplementation>(found, allowNull);
        Cache.Value = (TAbstraction?)(object?)found;
    }

    private static TImplementation Create<TImplementation>() where TImplementation : Component
    {
        var home = World.Current.CreateObject(typeof(TImplementation).Name);
        World.Current.Keep(home);
        return (TImplementation)home.AddComponent(typeof(TImplementation));
    }
}

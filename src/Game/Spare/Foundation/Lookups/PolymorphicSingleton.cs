namespace Tidemark.Game;

/// <summary>Remembers one object. The first caller decides its class; a later caller whose class does not fit gets null.</summary>
public abstract class PolymorphicSingleton<TAbstraction> where TAbstraction : class
{
    private static InstanceCache<PolymorphicSingleton<TAbstraction>> Cache => World.Current.State<InstanceCache<PolymorphicSingleton<TAbstraction>>>();

    public static TImplementation? GetInstance<TImplementation>() where TImplementation : class, new() => GetInstance(() => new TImplementation());

    public static TImplementation? GetInstance<TImplementation>(Func<TImplementation?> factory, bool allowNull = false) where TImplementation : class
    {
        if (Cache.Value is null)
        {
            var made = factory();
            PolymorphicSingletonUtils.AssertInstanceExists<TImplementation>(made, allowNull);
            Cache.Value = (TAbstraction?)(object?)made;
        }
        return Cache.Value as TImplementation;
    }

    public static TImplementation? GetInstanceFromServiceContainer<TImplementation>(bool allowNull = false) where TImplementation : class =>
        GetInstance(AppHost.ServiceContainer.GetService<TImplementation>, allowNull);
}

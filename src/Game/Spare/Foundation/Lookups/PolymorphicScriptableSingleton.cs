namespace Tidemark.Game;

/// <summary>Remembers one settings object. The first caller decides its class; a later caller whose class does not fit gets null.</summary>
public abstract class PolymorphicScriptableSingleton<TAbstraction> : Component where TAbstraction : class
{
    private static InstanceCache<PolymorphicScriptableSingleton<TAbstraction>> Cache => World.Current.State<InstanceCache<PolymorphicScriptableSingleton<TAbstraction>>>();

    /// <summary>Uses the settings file of the class, if there is one.</summary>
    public static TImplementation? GetInstance<TImplementation>(bool allowCreate = true, bool allowNull = false) where TImplementation : SettingsAsset, new() =>
        GetInstance(() => World.Current.Content.FindSettings<TImplementation>() ?? (allowCreate ? new TImplementation() : null), allowNull);

    public static TImplementation? GetInstance<TImplementation>(Func<TImplementation?> factory, bool allowNull = false) where TImplementation : SettingsAsset
    {
        if (Cache.Value is null)
        {
            var made = factory();
            PolymorphicSingletonUtils.AssertEngineInstanceExists<TImplementation>(made, allowNull);
            Cache.Value = (TAbstraction?)(object?)made;
        }
        return Cache.Value as TImplementation;
    }

    public static TImplementation? GetInstanceFromResources<TImplementation>(string path, bool allowNull = false) where TImplementation : SettingsAsset =>
        GetInstance(() => Resources.Find<TImplementation>(path), allowNull);

    public static TImplementation? GetInstanceFromServiceContainer<TImplementation>(bool allowNull = false) where TImplementation : SettingsAsset =>
        GetInstance(AppHost.ServiceContainer.GetService<TImplementation>, allowNull);
}

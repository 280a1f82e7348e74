namespace Tidemark.Game;

/// <summary>Starts the publisher's kit and applies the settings that the publisher sends.</summary>
public static class ZephkitApp
{
    /// <summary>If false, the game has no store.</summary>
    public static bool purchasesEnabled { get => Now.PurchasesEnabled; set => Now.PurchasesEnabled = value; }

    /// <summary>Whether new settings have come that are not applied yet.</summary>
    public static bool ApplyRemoteConfigRequired { get => Now.ApplyRemoteConfigRequired; private set => Now.ApplyRemoteConfigRequired = value; }

    /// <summary>The settings with which the kit was started; null before.</summary>
    public static ZephkitConfiguration? Configuration => Now.Configuration;

    private static State Now => World.Current.State<State>();

    public static void init()
    {
        if (Configuration is not null)
            return;
        Now.Configuration = new ZephkitConfiguration { RemoteConfigUpdated = OnRemoteConfigUpdated };
        Zephkit.Current.Core.Start(Now.Configuration);
    }

    public static void OnRemoteConfigUpdated()
    {
        ApplyRemoteConfigRequired = true;
        ApplyRemoteConfig();
    }

    public static void ApplyRemoteConfig()
    {
        if (!ApplyRemoteConfigRequired)
            return;
        ApplyRemoteConfigRequired = false;
        Log.Info("[DEBUG] Re-apply remote config...");
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, Zephkit.Current.Core.RemoteConfig);
        GameSettings.Instance.ReapplyUpgradeDescriptorInstances();
        if (GameSaveData.Instance is not null)
            GameplayData.Instance?.Initialize();
    }

    private sealed class State
    {
        public bool PurchasesEnabled { get; set; } = true;
        public bool ApplyRemoteConfigRequired { get; set; }
        public ZephkitConfiguration? Configuration { get; set; }
    }
}

using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// The values by which designers tune the game. They come from the settings files. Each run has a copy of its own, in which the
/// publisher and the console may change values until the run ends.
/// </summary>
public abstract class LoomGameSettings : SettingsAsset
{
    [Authored, JsonIgnore] private bool _isDevelopmentBuild;
    [Authored, JsonIgnore] private DevelopmentBuildSettings _developmentBuildSettings = new();

    public static LoomGameSettings Instance => GameSettings.Instance;

    /// <summary>The settings; null without settings files.</summary>
    public static LoomGameSettings? NullableInstance => GameSettings.NullableInstance;

    public bool IsDevelopmentBuild { get => _isDevelopmentBuild; set => _isDevelopmentBuild = value; }
    public DevelopmentBuildSettings DevelopmentBuildSettings => _developmentBuildSettings;

    public void ResetDeveloperBuildSettings()
    {
        _isDevelopmentBuild = false;
        _developmentBuildSettings.ResetToDefault();
    }

    /// <summary>Called when the publisher has changed values, so that results worked out from the old ones are forgotten.</summary>
    protected internal virtual void OnChanged() { }
}

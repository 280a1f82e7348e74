using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The values by which designers tune the game. Each run has a copy of its own, which the publisher and the console may change.</summary>
public abstract class LoomGameSettings : SettingsAsset
{
    [Authored, JsonIgnore] private bool _isDevelopmentBuild;
    [Authored, JsonIgnore] private DevelopmentBuildSettings _developmentBuildSettings = new();

    public static LoomGameSettings Instance => GameSettings.Instance;

    /// <summary>Null without settings files.</summary>
    public static LoomGameSettings? NullableInstance => GameSettings.NullableInstance;

    public bool IsDevelopmentBuild { get => _isDevelopmentBuild; set => _isDevelopmentBuild = value; }
    public DevelopmentBuildSettings DevelopmentBuildSettings => _developmentBuildSettings;

    public void ResetDeveloperBuildSettings()
    {
        _isDevelopmentBuild = false;
        _developmentBuildSettings.ResetToDefault();
    }

    /// <summary>Called when the publisher has changed values.</summary>
    protected internal virtual void OnChanged() { }
}

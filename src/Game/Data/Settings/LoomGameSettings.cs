using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// The values by which designers tune the game. They come from the settings files; each run has a copy of its own, on which a
/// remote text and the console may change values until the run ends.
/// </summary>
public abstract class LoomGameSettings : SettingsAsset
{
    [Authored, JsonIgnore] private bool _isDevelopmentBuild;
    [Authored, JsonIgnore] private DevelopmentBuildSettings _developmentBuildSettings = new();

    public static LoomGameSettings Instance => GameSettings.Instance;

    /// <summary>None without settings files.</summary>
    public static LoomGameSettings? NullableInstance => GameSettings.NullableInstance;

    public bool IsDevelopmentBuild { get => _isDevelopmentBuild; set => _isDevelopmentBuild = value; }
    public DevelopmentBuildSettings DevelopmentBuildSettings => _developmentBuildSettings;

    public void ResetDeveloperBuildSettings()
    {
        _isDevelopmentBuild = false;
        _developmentBuildSettings.ResetToDefault();
    }

    /// <summary>Values were replaced: what was worked out from them is out of date.</summary>
    protected internal virtual void OnChanged() { }
}

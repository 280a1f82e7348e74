namespace Tidemark.Game;

/// <summary>The sounds of widgets that have none of their own.</summary>
public sealed class AudioLibrary : SettingsAsset
{
    [field: Authored] public AudioClip? DefaultButtonClick { get; init; }
    [field: Authored] public AudioClip? DefaultToggleClick { get; init; }
    [field: Authored] public AudioClip? DefaultScreenOpening { get; init; }

    /// <summary>Silent when there is no such file.</summary>
    public static AudioLibrary Instance => World.Current.Content.FindSettings<AudioLibrary>() ?? World.Current.State<AudioLibrary>();
}

namespace Tidemark.Game;

/// <summary>The usual sounds of buttons and screens. Many have one of their own instead.</summary>
public sealed class AudioLibrary : SettingsAsset
{
    [field: Authored] public AudioClip? DefaultButtonClick { get; init; }
    [field: Authored] public AudioClip? DefaultToggleClick { get; init; }
    [field: Authored] public AudioClip? DefaultScreenOpening { get; init; }

    /// <summary>Played when something that the player tries does not work, such as when he cannot pay.</summary>
    [field: Authored] public AudioClip? Refusal { get; init; }

    /// <summary>The sounds from the settings. Without a settings file there are none.</summary>
    public static AudioLibrary Instance => World.Current.Content.FindSettings<AudioLibrary>() ?? World.Current.State<AudioLibrary>();
}

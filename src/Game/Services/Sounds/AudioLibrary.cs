namespace Tidemark.Game;

/// <summary>The usual sounds of buttons and screens.</summary>
public sealed class AudioLibrary : SettingsAsset
{
    [field: Authored] public AudioClip? DefaultButtonClick { get; init; }
    [field: Authored] public AudioClip? DefaultToggleClick { get; init; }
    [field: Authored] public AudioClip? DefaultScreenOpening { get; init; }

    /// <summary>Played when something that the player tries does not work.</summary>
    [field: Authored] public AudioClip? Refusal { get; init; }

    public static AudioLibrary Instance => World.Current.Content.FindSettings<AudioLibrary>() ?? World.Current.State<AudioLibrary>();
}

namespace Tidemark.Game;

/// <summary>The sounds of widgets that have none of their own.</summary>
public sealed class AudioLibrary : SettingsAsset
{
    [field: Authored] public AudioClip? DefaultButtonClick { get; init; }
    [field: Authored] public AudioClip? DefaultToggleClick { get; init; }
    [field: Authored] public AudioClip? DefaultScreenOpening { get; init; }

    /// <summary>For a player who cannot pay.</summary>
    [field: Authored] public AudioClip? Refusal { get; init; }

    /// <summary>Silent when there is no such file.</summary>
    public static AudioLibrary Instance => World.Current.Content.FindSettings<AudioLibrary>() ?? World.Current.State<AudioLibrary>();
}

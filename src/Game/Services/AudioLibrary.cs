namespace Tidemark.Game;

/// <summary>The usual sounds of the interface.</summary>
public sealed class AudioLibrary : ScriptableSingleton<AudioLibrary>
{
    [field: Authored] public AudioClip? DefaultButtonClick { get; init; }
    [field: Authored] public AudioClip? DefaultToggleClick { get; init; }
    [field: Authored] public AudioClip? DefaultScreenOpening { get; init; }
}

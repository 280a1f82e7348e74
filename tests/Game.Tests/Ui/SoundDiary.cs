/*
 * Keeps the names of music and effects in one list, in the order they were played, whether or not
 * they are muted.
 */
namespace Tidemark.Game.Tests;

/// <summary>Writes down what was to be heard.</summary>
internal sealed class SoundDiary : IAudioService
{
    public List<string> Names { get; } = [];
    public bool MuteMusic { get; set; }
    public bool MuteSfx { get; set; }

    public void PlayMusic(AudioClip? clip) => Names.Add(clip!.Name);
    public void PlaySfx(AudioClip? clip) => Names.Add(clip!.Name);
    public void StopMusic() { }
}

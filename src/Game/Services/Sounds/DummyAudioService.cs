namespace Tidemark.Game;

/// <summary>The service of a game without sound.</summary>
public sealed class DummyAudioService : IAudioService
{
    public bool MuteMusic { get; set; }
    public bool MuteSfx { get; set; }

    public void PlayMusic(AudioClip? clip) { }
    public void PlaySfx(AudioClip? clip) { }
    public void StopMusic() { }
}

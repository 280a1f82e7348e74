namespace Tidemark.Game;

/// <summary>Plays sounds and music.</summary>
public interface IAudioService
{
    bool MuteMusic { get; set; }
    bool MuteSfx { get; set; }

    void PlayMusic(AudioClip clip);
    void PlaySfx(AudioClip clip);
    void StopMusic();
}

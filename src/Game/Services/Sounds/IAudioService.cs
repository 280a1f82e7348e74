namespace Tidemark.Game;

/// <summary>Plays sounds and music, and mutes them.</summary>
public interface IAudioService
{
    bool MuteMusic { get; set; }
    bool MuteSfx { get; set; }

    /// <summary>Plays a piece of music over and over.</summary>
    void PlayMusic(AudioClip? clip);

    void PlaySfx(AudioClip? clip);
    void StopMusic();
}

namespace Tidemark.Game;

/// <summary>Sounds and music, as widgets and settings need them.</summary>
public interface IAudioService
{
    bool MuteMusic { get; set; }
    bool MuteSfx { get; set; }

    /// <summary>Plays a piece of music over and over.</summary>
    void PlayMusic(AudioClip? clip);

    void PlaySfx(AudioClip? clip);
    void StopMusic();
}

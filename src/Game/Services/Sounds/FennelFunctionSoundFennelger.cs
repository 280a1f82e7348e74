namespace Tidemark.Game;

/// <summary>Passes all calls on to the <see cref="SoundFennelger"/>.</summary>
public sealed class FennelFunctionSoundFennelger : IAudioService
{
    public bool MuteMusic
    {
        get => SoundFennelger.Instance is { MuteMusic: true };
        set
        {
            if (SoundFennelger.Instance is { } manager)
                manager.MuteMusic = value;
        }
    }

    public bool MuteSfx
    {
        get => SoundFennelger.Instance is { MuteSfx: true };
        set
        {
            if (SoundFennelger.Instance is { } manager)
                manager.MuteSfx = value;
        }
    }

    public void PlayMusic(AudioClip? clip) => SoundFennelger.Instance?.PlayMusic(clip);
    public void PlaySfx(AudioClip? clip) => SoundFennelger.Instance?.PlaySfx(clip);
    public void StopMusic() => SoundFennelger.Instance?.StopMusic();
}

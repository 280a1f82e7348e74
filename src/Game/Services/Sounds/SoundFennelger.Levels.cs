namespace Tidemark.Game;

public sealed partial class SoundFennelger
{
    private const string MasterParameter = "MasterVolume";
    private const string MusicParameter = "BgmVolume";
    private const string SfxParameter = "SfxVolume";

    /// <summary>The volume at which a sound is as loud as it was recorded.</summary>
    private const float NormalLevel = 0.8f;

    private bool _muteMusic;
    private bool _muteSfx;
    private float _bgmVolume = NormalLevel;
    private float _sfxVolume = NormalLevel;

    /// <summary>The volume, from 0 for silence to 1; 0.8 is normal.</summary>
    public float MasterVolume { get => GetLevel(MasterParameter); set => SetLevel(MasterParameter, value); }

    /// <inheritdoc cref="MasterVolume"/>
    public float BgmVolume
    {
        get => GetLevel(MusicParameter);
        set
        {
            _bgmVolume = value;
            if (!_muteMusic)
                SetLevel(MusicParameter, value);
        }
    }

    /// <inheritdoc cref="MasterVolume"/>
    public float SfxVolume
    {
        get => GetLevel(SfxParameter);
        set
        {
            _sfxVolume = value;
            if (!_muteSfx)
                SetLevel(SfxParameter, value);
        }
    }

    public bool MuteMusic
    {
        get => _muteMusic;
        set
        {
            _muteMusic = value;
            _mode = value ? _mode & ~PlayMode.PlayingMusic : _mode | PlayMode.PlayingMusic;
            SetLevel(MusicParameter, value ? 0 : _bgmVolume);
        }
    }

    public bool MuteSfx
    {
        get => _muteSfx;
        set
        {
            _muteSfx = value;
            SetLevel(SfxParameter, value ? 0 : _sfxVolume);
        }
    }

    private float GetLevel(string parameter) => _mixer is not null && _mixer.GetFloat(parameter, out var decibels) ? (decibels + 80) / 100 : 0;

    private void SetLevel(string parameter, float level) => _mixer?.SetFloat(parameter, Math.Clamp(level, 0, 1) * 100 - 80);
}

namespace Tidemark.Game;

/// <summary>Plays the music and the sounds of the game.</summary>
public sealed partial class SoundFennelger : Singleton<SoundFennelger>
{
    private const string MixerName = "AudioMixer";

    [Authored] private AudioMixer? _mixer;
    [Authored] private AudioListener? _listener;
    [Authored] private AudioSource _sfxSource = null!;
    [Authored] private AudioSource _duckBgmSource = null!;
    [Authored] private AudioSource _duckAllSource = null!;
    [Authored] private int _maxSameSoundsCount = 3;

    private readonly Dictionary<string, RecentStarts> _starts = [];
    private readonly HashSet<string> _missing = [];

    public AudioMixer? Mixer => _mixer;

    /// <summary>The place from which the player hears the world while there is no hero.</summary>
    public AudioListener? Listener => _listener;

    public MixerGroup? MusicGroup => _mixer?.Find("Master/BGM/MusicAdd");
    public MixerGroup? SfxGroup => _mixer?.Find("Master/SFX/Effects");
    public MixerGroup? SfxDuckMusicGroup => _mixer?.Find("Master/SFX/FadeBgm");
    public MixerGroup? SfxDuckAllGroup => _mixer?.Find("Master/SFX/FadeAll");

    public void PlaySfx(string path, DuckType duck = DuckType.None) => PlaySfx(FindClip(path), duck);

    /// <summary>Plays a sound once, unless it already plays several times at once.</summary>
    public void PlaySfx(AudioClip? clip, DuckType duck = DuckType.None)
    {
        if (clip is not null && IsAllowed(clip))
            SourceFor(duck).PlayOnce(clip);
    }

    public void StopSfx()
    {
        _sfxSource.Stop();
        _duckBgmSource.Stop();
        _duckAllSource.Stop();
    }

    /// <summary>Plays a voice, and quietens the music for it.</summary>
    /// <param name="delay">Seconds until the voice begins.</param>
    public void PlayVoice(AudioClip? clip, float delay = 0)
    {
        _duckBgmSource.Clip = clip;
        _duckBgmSource.PlayDelayed(MathF.Max(delay, 0));
    }

    public void PlayVoice(string path) => PlayVoice(FindClip(path));

    public void StopVoice() => _duckBgmSource.Stop();

    protected override void OnCreated()
    {
        _mixer ??= World.Content.Find<AudioMixer>(MixerName);
        if (_mixer is null)
            Log.Warning("Can't find AudioMixer in the project!");
        if (Transform.Parent is null)
            World.Keep(SceneObject);
    }

    /// <summary>False while the sound already plays too many times at once. Uses real time, so that buttons also click while the game is paused.</summary>
    private bool IsAllowed(AudioClip clip)
    {
        if (!_starts.TryGetValue(clip.Name, out var starts))
            _starts.Add(clip.Name, starts = new RecentStarts(_maxSameSoundsCount + 1));
        return starts.TryAdd(World.Clock.UnscaledTime, clip.Length);
    }

    private AudioSource SourceFor(DuckType duck) => duck switch
    {
        DuckType.MusicOnly => _duckBgmSource,
        DuckType.AllSources => _duckAllSource,
        _ => _sfxSource,
    };

    /// <summary>Finds a sound. If it is missing or broken, that is logged once.</summary>
    private AudioClip? FindClip(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        try
        {
            if (World.Content.Find<AudioClip>(name) is { } clip)
                return clip;
            if (_missing.Add(name))
                Log.Error($"There is no sound '{name}'.");
        }
        catch (ContentException error)
        {
            if (_missing.Add(name))
                Log.Error($"The sound '{name}' cannot be played: {error.Message}", error);
        }
        return null;
    }
}

namespace Tidemark.Engine;

/// <summary>Knows all voices that play, and hands them to the sound device.</summary>
public sealed class AudioSystem(World world)
{
    /// <summary>How many sounds play at once; nobody could tell more apart. If another sound begins, a quiet one ends.</summary>
    public const int MostVoices = 32;

    private readonly List<Voice> _voices = [];
    private readonly List<AudioListener> _listeners = [];
    private readonly Dictionary<AudioMixer, MixerLevels> _levels = [];

    // Sounds have random numbers of their own, so that they do not change what happens by chance in the game.
    private readonly RandomSource _random = new(1);

    public AudioListener? Listener => _listeners.Count > 0 ? _listeners[^1] : null;

    /// <summary>The voices that play, or wait for the end of their delay.</summary>
    public IReadOnlyList<Voice> Voices => _voices;

    internal void Add(AudioListener listener) => _listeners.Add(listener);
    internal void Remove(AudioListener listener) => _listeners.Remove(listener);

    internal MixerLevels LevelsOf(AudioMixer mixer)
    {
        if (!_levels.TryGetValue(mixer, out var levels))
            _levels.Add(mixer, levels = new MixerLevels(mixer));
        return levels;
    }

    internal Voice Play(AudioSource source, AudioClip clip, bool isExtra, float delay = 0, float pitch = 1, double start = 0)
    {
        if (_voices.Count == MostVoices)
            MakeRoom();
        var voice = new Voice(source, clip, isExtra, delay, pitch * (1 + _random.Range(-clip.Variation, clip.Variation)), start);
        _voices.Add(voice);
        if (!voice.IsWaiting)
            Begin(voice);
        return voice;
    }

    internal void Stop(AudioSource source)
    {
        foreach (var voice in _voices)
        {
            if (voice.BelongsTo(source))
                voice.Stop();
        }
    }

    internal void Advance()
    {
        foreach (var levels in _levels.Values)
            levels.Advance(Clock.Step);
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            var voice = _voices[i];
            if (!voice.HasEnded && voice.Advance(Clock.Step))
                Begin(voice);
            if (voice.HasEnded)
                _voices.RemoveAt(i);
            else
                voice.Follow(this);
        }
    }

    private void Begin(Voice voice)
    {
        voice.Follow(this);
        world.Platform.Sound.Play(voice);
    }

    /// <summary>Rather ends a clip of <see cref="AudioSource.PlayOnce"/> than the music, which nobody would start again.</summary>
    private void MakeRoom()
    {
        var quietest = _voices[0];
        foreach (var voice in _voices)
        {
            if (voice.IsExtra == quietest.IsExtra ? voice.Volume < quietest.Volume : voice.IsExtra)
                quietest = voice;
        }
        quietest.Stop();
        _voices.Remove(quietest);
    }
}

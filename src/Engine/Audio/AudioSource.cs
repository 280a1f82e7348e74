using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Plays clips, also while a screen pauses the game.</summary>
public sealed class AudioSource : Component
{
    [Authored(IsMain = true)] private AudioClip? _clip;
    [Authored] private MixerGroup? _output;
    [Authored] private bool _loops;
    [Authored] private float _volume = 1;
    [Authored] private float _pitch = 1;
    [Authored] private bool _playsOnEnable;
    [Authored] private float _reach;                // metres

    private Voice? _voice;
    private Dictionary<SoundRecipe, SoundRun>? _runs;

    /// <summary>The clip that <see cref="Play"/> plays. Setting another clip ends the present one.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip != value)
                End();
            _clip = value;
        }
    }

    /// <summary>The mixer group through which the source is heard, if any.</summary>
    public MixerGroup? Output { get => _output; set => _output = value; }

    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get => _volume; set => _volume = Math.Clamp(value, 0, 1); }

    /// <summary>A factor for the pitch. Above 1 the clip is faster, too.</summary>
    public float Pitch { get => _pitch; set => _pitch = MathF.Max(value, 0); }

    /// <summary>Metres to the listener at which the source falls silent; 0 when it is heard everywhere.</summary>
    public float Reach { get => _reach; set => _reach = value; }

    /// <summary>Whether <see cref="Clip"/> plays, or waits for the end of its delay.</summary>
    public bool IsPlaying => _voice is { HasEnded: false };

    /// <summary>Seconds from the beginning of <see cref="Clip"/>.</summary>
    public double Position => _voice?.Position ?? 0;

    /// <param name="from">Seconds to leave out at the clip's beginning.</param>
    public void Play(double from = 0) => Begin(0, from);

    public void PlayDelayed(float seconds) => Begin(seconds, 0);

    /// <summary>Plays a clip beside the others of this source. A sound with a <see cref="SoundRecipe.Gap"/> may come later or not at all.</summary>
    public void PlayOnce(AudioClip? clip)
    {
        if (clip is null || !CanSound)
            return;
        if (clip is not SoundRecipe { ComesInRuns: true } sound)
            World.Audio.Play(this, clip, isExtra: true);
        else if (RunOf(sound).TryAdd(World.Clock.UnscaledTime, out var delay, out var pitch))
            World.Audio.Play(this, clip, isExtra: true, delay, pitch);
    }

    /// <summary>Ends all clips that this source plays.</summary>
    public void Stop()
    {
        World.Audio.Stop(this);
        _voice = null;
    }

    /// <summary>How much of the sound reaches the listener, from 0 to 1.</summary>
    internal float Nearness(AudioListener? listener)
    {
        if (_reach <= 0 || listener is null)
            return 1;
        var share = MathF.Max(0, 1 - Vector3.Distance(listener.Transform.Position, Transform.Position) / _reach);
        return share * share;
    }

    protected internal override void OnEnabled()
    {
        if (_playsOnEnable)
            Play();
    }

    // Clips of PlayOnce go on to their end, so that a creature's growl is not cut off when the creature vanishes.
    protected internal override void OnDisabled() => End();

    // Does not ask whether OnEnabled was called: another component of the object may want a sound earlier.
    private bool CanSound => Enabled && !IsDestroyed && SceneObject.IsActiveInHierarchy;

    private SoundRun RunOf(SoundRecipe sound)
    {
        _runs ??= [];
        if (!_runs.TryGetValue(sound, out var run))
            _runs.Add(sound, run = new SoundRun(sound));
        return run;
    }

    private void Begin(float delay, double from)
    {
        End();
        if (_clip is not null && CanSound)
            _voice = World.Audio.Play(this, _clip, isExtra: false, delay, start: from);
    }

    private void End()
    {
        _voice?.Stop();
        _voice = null;
    }
}

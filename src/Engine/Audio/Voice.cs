namespace Tidemark.Engine;

/// <summary>A clip that is being played. The world decides how it sounds; a device reads that from its own thread.</summary>
public sealed class Voice
{
    private readonly AudioSource _source;
    private readonly float _variation;
    private float _delay;
    private float _nearness = 1;
    private double _position;
    private volatile bool _isStopped;
    private volatile Recording? _recording;

    /// <param name="isExtra">Whether the clip comes from <see cref="AudioSource.PlayOnce"/>.</param>
    /// <param name="delay">Seconds until the voice begins.</param>
    /// <param name="variation">A factor for the voice's pitch.</param>
    internal Voice(AudioSource source, AudioClip clip, bool isExtra, float delay, float variation, double start = 0) =>
        (_source, Clip, IsExtra, _delay, _variation, _position, Start) = (source, clip, isExtra, delay, variation, start, start);

    public AudioClip Clip { get; }
    public bool Loops { get; private set; }

    /// <summary>Seconds of the clip that were left out at its beginning.</summary>
    public double Start { get; }

    /// <summary>The factor for the samples, from the source, its distance and its mixer group.</summary>
    public float Volume { get; private set; }

    public float Pitch { get; private set; }

    /// <summary>Hertz: higher frequencies are filtered out.</summary>
    public float Below { get; private set; }

    public bool IsStopped => _isStopped;

    /// <summary>The samples of the clip; none until they are made.</summary>
    public Recording? Recording { get => _recording; set => _recording = value; }

    /// <summary>Seconds from the beginning of the clip.</summary>
    internal double Position => _position;

    internal bool IsExtra { get; }
    internal bool IsWaiting => _delay > 0;

    /// <summary>Whether the voice is over for the world. A device may still play its last samples.</summary>
    internal bool HasEnded { get; private set; }

    internal bool BelongsTo(AudioSource source) => _source == source;

    internal void Stop() => HasEnded = _isStopped = true;

    /// <summary>Takes over volume, pitch and filter from the source and its group.</summary>
    internal void Follow(AudioSystem audio)
    {
        // A destroyed source has no place any more. Its voices play to their end as if the distance stayed the same.
        if (!_source.IsDestroyed)
            _nearness = _source.Nearness(audio.Listener);
        var levels = _source.Output is { } group ? audio.LevelsOf(group.Mixer) : null;
        Volume = _source.Volume * _nearness * (levels?.GainOf(_source.Output!) ?? 1);
        Below = levels?.BelowOf(_source.Output!) ?? Decibels.Open;
        Pitch = _source.Pitch * _variation;
        Loops = !IsExtra && _source.Loops;
        // A sound that the player has switched off makes no other group quieter.
        if (!IsWaiting && Volume > 0)
            levels?.Hear(_source.Output!);
    }

    /// <summary>Lets the voice go on; true when its delay has just ended.</summary>
    internal bool Advance(float seconds)
    {
        if (IsWaiting)
        {
            _delay -= seconds;
            return !IsWaiting;
        }
        _position += seconds * _source.Pitch * _variation;
        if (_position >= Clip.Length && Loops)
            _position -= Clip.Length;
        else if (_position >= Clip.Length)
            HasEnded = true;
        return false;
    }
}

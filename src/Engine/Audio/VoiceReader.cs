namespace Tidemark.Engine;

/// <summary>Reads the samples of one voice at its pitch, and glides to each new volume.</summary>
internal sealed class VoiceReader(Voice voice)
{
    private double _position;
    private float? _volume;
    private Filter _filter;

    /// <summary>Adds the next samples; false when there will be no more.</summary>
    public bool AddTo(Span<float> output)
    {
        if (voice.Samples is not { } samples)
            return !voice.IsStopped;
        if (samples.Length == 0)
            return false;
        var isStopped = voice.IsStopped;
        var target = isStopped ? 0 : voice.Volume;
        var volume = _volume ?? target;
        var rise = (target - volume) / output.Length;
        var (pitch, loops, isDull) = (voice.Pitch, voice.Loops, voice.Below < Decibels.Open);
        if (isDull)
            _filter.Tune(voice.Below);
        foreach (ref var sum in output)
        {
            if (_position >= samples.Length)
            {
                if (!loops)
                    return false;
                _position -= samples.Length;
            }
            var at = (int)_position;
            var next = at + 1 < samples.Length ? samples[at + 1] : loops ? samples[0] : 0;
            var value = float.Lerp(samples[at], next, (float)(_position - at));
            sum += (isDull ? _filter.KeepBelow(value) : value) * volume;
            volume += rise;
            _position += pitch;
        }
        _volume = target;
        return !isStopped;
    }
}

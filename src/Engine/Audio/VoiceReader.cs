namespace Tidemark.Engine;

/// <summary>Reads the samples of one voice at its pitch, and glides to each new volume.</summary>
internal sealed class VoiceReader(Voice voice)
{
    /// <summary>The factor from samples to values from -1 to 1.</summary>
    private const float Unit = 1f / short.MaxValue;

    private double _position = voice.Start * VoiceMixer.Rate;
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
        var target = isStopped ? 0 : voice.Volume * Unit;
        var volume = _volume ?? target;
        var rise = (target - volume) / output.Length;
        var (position, pitch, loops, isDull) = (_position, (double)voice.Pitch, voice.Loops, voice.Below < Decibels.Open);
        if (isDull)
            _filter.Tune(voice.Below);
        foreach (ref var sum in output)
        {
            if (position >= samples.Length)
            {
                if (!loops)
                    return false;
                position -= samples.Length;
            }
            var at = (int)position;
            float value = samples[at];
            float next = at + 1 < samples.Length ? samples[at + 1] : loops ? samples[0] : 0;
            value += (next - value) * (float)(position - at);
            sum += (isDull ? _filter.KeepBelow(value) : value) * volume;
            volume += rise;
            position += pitch;
        }
        (_position, _volume) = (position, target);
        return !isStopped;
    }
}

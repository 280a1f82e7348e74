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
    /// <param name="piece">Room for the samples that are read. It grows if needed.</param>
    public bool AddTo(Span<float> output, ref short[] piece)
    {
        if (voice.Recording is not { } recording)
            return !voice.IsStopped;
        if (voice.Loops && recording.Length > 0)
            _position %= recording.Length;
        if (_position >= recording.Length)
            return false;
        var isStopped = voice.IsStopped;
        var target = isStopped ? 0 : voice.Volume * Unit;
        var volume = _volume ?? target;
        var rise = (target - volume) / output.Length;
        var (start, pitch, isDull) = ((int)_position, (double)voice.Pitch, voice.Below < Decibels.Open);
        if (isDull)
            _filter.Tune(voice.Below);
        var position = _position - start;
        var count = (int)(position + pitch * output.Length) + 2;
        if (piece.Length < count)
            piece = new short[count];
        var samples = piece.AsSpan(0, count);
        recording.Read(start, samples, voice.Loops);
        foreach (ref var sum in output)
        {
            var at = (int)position;
            float value = samples[at];
            value += (samples[at + 1] - value) * (float)(position - at);
            sum += (isDull ? _filter.KeepBelow(value) : value) * volume;
            volume += rise;
            position += pitch;
        }
        (_position, _volume) = (start + position, target);
        return !isStopped;
    }
}

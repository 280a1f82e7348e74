using System.Collections.Concurrent;

namespace Tidemark.Engine;

/// <summary>Adds up all voices for a sound device. The device's thread and the world never wait for each other.</summary>
public sealed class VoiceMixer
{
    /// <summary>Samples a second.</summary>
    public const int Rate = Synth.Rate;

    private readonly ConcurrentQueue<Voice> _arrivals = [];
    private readonly List<VoiceReader> _readers = [];
    private short[] _piece = [];
    private volatile bool _isPaused;
    private bool _isSilent;

    public bool IsPaused { get => _isPaused; set => _isPaused = value; }

    public void Add(Voice voice) => _arrivals.Enqueue(voice);

    /// <summary>Fills the next piece of the output, in mono.</summary>
    public void Mix(Span<float> samples)
    {
        samples.Clear();
        while (_arrivals.TryDequeue(out var voice))
            _readers.Add(new VoiceReader(voice));
        var isPaused = IsPaused;
        if (isPaused && _isSilent)
            return;
        for (var i = _readers.Count - 1; i >= 0; i--)
        {
            if (!_readers[i].AddTo(samples, ref _piece))
                _readers.RemoveAt(i);
        }
        if (isPaused != _isSilent)
            Fade(samples, isPaused ? 1 : 0, isPaused ? 0 : 1);
        _isSilent = isPaused;
        Synth.Soften(samples);
    }

    private static void Fade(Span<float> samples, float from, float to)
    {
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= float.Lerp(from, to, (float)i / samples.Length);
    }
}

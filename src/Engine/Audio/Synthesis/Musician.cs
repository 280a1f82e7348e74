namespace Tidemark.Engine;

/// <summary>Turns one part of a piece into samples, with small random differences as if a person played.</summary>
internal sealed class Musician
{
    private const float Unevenness = 0.16f;             // the share of its volume that a note may lose by chance
    private const float Lateness = 0.006f;              // seconds by which a note may be late by chance

    private readonly int _length;
    private readonly Dictionary<int, float[]> _sounds = [];
    private readonly List<(int Start, float[] Sound, float Volume)> _notes = [];

    /// <param name="length">Samples of the whole piece.</param>
    public Musician(MusicPart part, MusicRecipe music, int length)
    {
        _length = length;
        var hand = new Random(part.StepCount);
        var steps = part.Notes.SelectMany(line => line.Steps).ToArray();
        for (var i = 0; i < music.Steps; i++)
        {
            var time = (i + (i % 2 == 1 ? music.Swing : 0)) * music.StepTime;
            foreach (var note in steps[i % steps.Length])
                _notes.Add(((int)((time + hand.NextSingle() * Lateness) * Synth.Rate), SoundOf(note, part), part.Volume * (1 - hand.NextSingle() * Unevenness)));
        }
    }

    /// <summary>Plays a stretch of the piece. The last notes ring on into the beginning, so that the piece can repeat.</summary>
    /// <param name="samples">The sound of the stretch, to which this part is added.</param>
    /// <param name="from">The sample of the piece at which the stretch begins.</param>
    public void Play(Span<float> samples, int from)
    {
        foreach (var (start, sound, volume) in _notes)
        {
            for (var at = start - from; at + sound.Length > 0; at -= _length)
            {
                var first = Math.Max(at, 0);
                var count = Math.Min(at + sound.Length, samples.Length) - first;
                if (count > 0)
                    Synth.Add(samples.Slice(first, count), sound.AsSpan(first - at, count), volume);
            }
        }
    }

    private float[] SoundOf(int semitones, MusicPart part)
    {
        if (!_sounds.TryGetValue(semitones, out var sound))
            _sounds.Add(semitones, sound = Synth.Render(part.Sound, MathF.Pow(2, semitones / 12f)));
        return sound;
    }
}

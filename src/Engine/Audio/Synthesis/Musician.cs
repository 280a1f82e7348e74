namespace Tidemark.Engine;

/// <summary>Plays one part of a piece with a hand that is never quite even.</summary>
internal sealed class Musician(MusicPart part, MusicRecipe music)
{
    /// <summary>Notes are up to this share softer and so many seconds late.</summary>
    private const float Unevenness = 0.16f;
    private const float Lateness = 0.006f;

    private readonly Dictionary<int, float[]> _notes = [];
    private readonly Random _hand = new(part.StepCount);

    /// <summary>The tails of the last notes run on into the beginning, so that the piece can repeat for ever.</summary>
    public void Play(float[] samples)
    {
        var steps = part.Notes.SelectMany(line => line.Steps).ToArray();
        for (var i = 0; i < music.Steps; i++)
        {
            var time = (i + (i % 2 == 1 ? music.Swing : 0)) * music.StepTime;
            foreach (var note in steps[i % steps.Length])
                Add(samples, Note(note), (int)((time + _hand.NextSingle() * Lateness) * Synth.Rate), part.Volume * (1 - _hand.NextSingle() * Unevenness));
        }
    }

    private float[] Note(int semitones)
    {
        if (!_notes.TryGetValue(semitones, out var samples))
            _notes.Add(semitones, samples = Synth.Render(part.Sound, MathF.Pow(2, semitones / 12f)));
        return samples;
    }

    private static void Add(float[] samples, float[] note, int at, float volume)
    {
        for (var done = 0; done < note.Length;)
        {
            var start = (at + done) % samples.Length;
            var count = Math.Min(note.Length - done, samples.Length - start);
            Synth.Add(samples.AsSpan(start, count), note.AsSpan(done, count), volume);
            done += count;
        }
    }
}

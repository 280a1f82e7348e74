namespace Tidemark.Engine.Tests.Audio;

public sealed class SynthTests
{
    private const int Rate = 48_000;

    [Theory]
    [InlineData("{ pitch: 440, volume: [0 0.5, 1 0.5] }", 440)]
    [InlineData("{ wave: Triangle, pitch: 200, volume: [0 0.5, 1 0.5] }", 200)]
    [InlineData("{ wave: Square, pitch: 1000, volume: [0 0.5, 1 0.5] }", 1_000)]
    [InlineData("{ wave: Saw, pitch: 300, volume: [0 0.5, 1 0.5] }", 300)]
    public void AWaveHasItsPitch(string recipe, int hertz)
    {
        var samples = Render("Tone.sound.yaml", "voices: " + recipe);
        var crossings = Enumerable.Range(1, Rate - 1).Count(i => samples[i - 1] < 0 && samples[i] >= 0);
        Assert.InRange(crossings, hertz - 1, hertz + 1);
    }

    [Fact]
    public void FiltersTakeAwayWhatLiesBeyond()
    {
        const string Noise = "wave: Noise, pitch: 40000, volume: [0 0.5, 0.5 0.5]";
        var all = Strength(Render("A.sound.yaml", $"voices: {{ {Noise} }}"));
        var low = Strength(Render("A.sound.yaml", $"voices: {{ {Noise}, below: 300 }}"));
        var none = Strength(Render("A.sound.yaml", $"voices: {{ {Noise}, below: 300, above: 6000 }}"));
        Assert.True(low < all / 4);
        Assert.True(none < low / 20);
    }

    [Fact]
    public void MusicRepeatsWithoutASeam()
    {
        // Every step is alike, so every step must sound alike, the first with the tail of the last.
        var samples = Render("Line.music.yaml", "tempo: 60\nparts: { sound: Bell, notes: C4 C4 C4 C4 }");
        var steps = samples.Chunk(Rate / 2).Select(Strength).ToArray();
        Assert.Equal(4, steps.Length);
        Assert.All(steps, strength => Assert.Equal(steps[0], strength, steps[0] * 0.3f));
        Assert.InRange(MathF.Abs(samples[0] - samples[^1]), 0, 0.1f);
    }

    [Fact]
    public void AChordHoldsItsNotesAndSilenceWaits()
    {
        Assert.True(NoteLine.TryParse("C4+E4 .*2 | Bb3 C#5", null, out var line));
        Assert.Equal([[0, 4], [], [], [-2], [13]], line.Steps);
    }

    private static float[] Render(string path, string text)
    {
        var content = new ContentLibrary();
        content.AddText("Bell.sound.yaml", "voices: { pitch: 262, volume: [0 0.3, 0.9 0] }");
        content.AddText(path, text);
        return Array.ConvertAll(content.Find<AudioClip>(path.Split('.')[0])!.Render(), sample => sample / (float)short.MaxValue);
    }

    private static float Strength(float[] samples) => MathF.Sqrt(samples.Average(sample => sample * sample));
}

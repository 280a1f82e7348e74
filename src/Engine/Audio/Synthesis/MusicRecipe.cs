namespace Tidemark.Engine;

/// <summary>A piece of music that can repeat without a seam.</summary>
[ContentFile(ContentKind.Music)]
public sealed class MusicRecipe : AudioClip
{
    private const float StepsPerBeat = 2;

    /// <summary>Beats a minute; a step is half a beat.</summary>
    [field: Authored] public float Tempo { get; private set; } = 100;

    /// <summary>How much later every second step comes, as a share of a step.</summary>
    [field: Authored] public float Swing { get; private set; }

    /// <summary>The amount of reverb, from 0 to 1.</summary>
    [field: Authored] public float Room { get; private set; }

    [field: Authored] public List<MusicPart> Parts { get; private set; } = [];

    /// <summary>The steps of the longest part. Shorter parts repeat.</summary>
    public int Steps { get; private set; }

    public float StepTime => 60 / Tempo / StepsPerBeat;

    public override float Length => Steps * StepTime;

    public override short[] Render() => Synth.Render(this);

    private protected override void OnLoaded()
    {
        if (Tempo <= 0)
            throw new FormatException("Music needs a tempo above 0.");
        if (Parts.Count == 0 || Parts.Exists(part => part.StepCount == 0))
            throw new FormatException("Every part of a piece needs notes.");
        // Counted once, since every tick asks how long the music is.
        Steps = Parts.Max(part => part.StepCount);
    }
}

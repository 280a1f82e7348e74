namespace Tidemark.Engine;

/// <summary>A sound made of a few tones.</summary>
[ContentFile(ContentKind.Sound)]
public sealed class SoundRecipe : AudioClip
{
    [field: Authored] public List<Tone> Voices { get; private set; } = [];

    /// <summary>Each playing is higher or lower by up to this share, so that many blows do not sound alike.</summary>
    [field: Authored] public float Vary { get; private set; }

    /// <summary>The least seconds between two playings at one source. Many at once would be one loud sound.</summary>
    [field: Authored] public float Gap { get; private set; }

    /// <summary>How many playings may wait for their <see cref="Gap"/>; more are left out.</summary>
    [field: Authored] public int Queue { get; private set; }

    /// <summary>Semitones by which playings are raised: the first playing by the first number, and so on. Coins that are picked up quickly make a little tune this way.</summary>
    [field: Authored] public List<int> Climb { get; private set; } = [];

    public override float Length
    {
        get
        {
            var length = 0f;
            foreach (var tone in Voices)
                length = MathF.Max(length, tone.Start + tone.Length);
            return length;
        }
    }

    internal override float Variation => Vary;

    internal bool ComesInRuns => Gap > 0 || Climb.Count > 0;

    public override short[] Render()
    {
        var samples = Synth.Render(this);
        var packed = new short[samples.Length];
        Synth.Pack(samples, packed);
        return packed;
    }

    private protected override void OnLoaded()
    {
        if (Voices.Count == 0)
            throw new FormatException("A sound needs at least one voice.");
        if (Voices.Exists(tone => tone.Length <= 0 || tone.Start < 0))
            throw new FormatException("The volume of a voice ends after 0 seconds, and none starts before the sound does.");
    }
}

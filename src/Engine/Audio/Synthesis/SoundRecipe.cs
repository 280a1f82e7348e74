namespace Tidemark.Engine;

/// <summary>A sound written as a few simple voices that play together.</summary>
[ContentFile(ContentKind.Sound)]
public sealed class SoundRecipe : AudioClip
{
    [field: Authored] public List<Tone> Voices { get; private set; } = [];

    /// <summary>Each playing is up to this much higher or lower, so that a hundred blows never sound alike.</summary>
    [field: Authored] public float Vary { get; private set; }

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

    public override float[] Render() => Synth.Render(this);

    private protected override void OnLoaded()
    {
        if (Voices.Count == 0)
            throw new FormatException("A sound needs at least one voice.");
        if (Voices.Exists(tone => tone.Length <= 0 || tone.Start < 0))
            throw new FormatException("The volume of a voice ends after 0 seconds, and none starts before the sound does.");
    }
}

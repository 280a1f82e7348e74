namespace Tidemark.Desktop.Sound;

/// <summary>A clip as it sounds, with the figures by which clips are compared.</summary>
internal sealed class SoundSample
{
    /// <summary>Hertz. Small speakers leave out tones below <see cref="Deep"/>; tones above <see cref="Sharp"/> soon hurt.</summary>
    private const float Deep = 200, Sharp = 4_000;

    /// <summary>Samples between two measurements.</summary>
    private const int Stride = 1_024;

    public SoundSample(AudioClip clip)
    {
        Clip = clip;
        Samples = Array.ConvertAll(clip.Render(), sample => sample / (float)short.MaxValue);
        Loudness = Sound.Loudness.Measure(Samples);
        Peak = Samples.Max(MathF.Abs);
        (DeepShare, SharpShare) = MeasureShares();
    }

    public AudioClip Clip { get; }
    public float[] Samples { get; }
    public float Loudness { get; }
    public float Peak { get; }

    /// <summary>The shares of the clip's strength in very deep and in very high tones.</summary>
    public double DeepShare { get; }
    public double SharpShare { get; }

    public bool IsMusic => Clip is MusicRecipe;
    public float Seconds => Samples.Length / (float)VoiceMixer.Rate;

    private (double Deep, double Sharp) MeasureShares()
    {
        double all = 1e-12, deep = 0, sharp = 0;
        for (var at = 0; at < Samples.Length; at += Stride)
        {
            var strengths = Spectrum.Measure(Samples, at);
            for (var i = 0; i < strengths.Length; i++)
            {
                var power = strengths[i] * strengths[i];
                all += power;
                deep += i * Spectrum.Step < Deep ? power : 0;
                sharp += i * Spectrum.Step > Sharp ? power : 0;
            }
        }
        return (deep / all, sharp / all);
    }
}

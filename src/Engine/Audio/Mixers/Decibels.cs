namespace Tidemark.Engine;

/// <summary>The unit of the mixers' levels: 6 decibels more double the amplitude.</summary>
public static class Decibels
{
    public const float Silence = -80;

    /// <summary>Hertz. Nobody hears higher tones, so a filter at this edge changes nothing.</summary>
    public const float Open = 20_000;

    /// <summary>The factor for samples at this level.</summary>
    public static float ToGain(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
}

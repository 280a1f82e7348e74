namespace Tidemark.Engine;

/// <summary>The unit of the mixers' levels: 6 decibels more double the amplitude.</summary>
public static class Decibels
{
    public const float Silence = -80;

    /// <summary>Hertz: the highest tone that anybody hears, so a filter at this edge lets everything through.</summary>
    public const float Open = 20_000;

    /// <summary>The factor for samples at this level.</summary>
    public static float ToGain(float decibels) => decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
}

using System.Numerics;

namespace Tidemark.Desktop.Sound;

/// <summary>Takes a short piece of sound apart into its pitches.</summary>
internal static class Spectrum
{
    /// <summary>Samples in a piece; a power of two.</summary>
    private const int Size = 2048;

    /// <summary>Hertz between two neighbouring values of the spectrum.</summary>
    public const float Step = (float)VoiceMixer.Rate / Size;

    private static readonly Complex[] Turns = [.. Enumerable.Range(0, Size / 2).Select(i => Complex.FromPolarCoordinates(1, -2 * Math.PI * i / Size))];
    private static readonly double[] Window = [.. Enumerable.Range(0, Size).Select(i => 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Size))];

    /// <summary>How strong each pitch is around a sample.</summary>
    public static float[] Measure(ReadOnlySpan<float> samples, int middle)
    {
        var values = new Complex[Size];
        for (var i = 0; i < Size; i++)
        {
            var at = middle - Size / 2 + i;
            values[Reverse(i)] = at >= 0 && at < samples.Length ? samples[at] * Window[i] : 0;
        }
        Transform(values);
        return Array.ConvertAll(values[..(Size / 2)], value => (float)(value.Magnitude * 4 / Size));
    }

    /// <summary>The fast Fourier transform. The values must stand in the order of <see cref="Reverse"/>.</summary>
    private static void Transform(Complex[] values)
    {
        for (var half = 1; half < Size; half *= 2)
        {
            for (var start = 0; start < Size; start += 2 * half)
            {
                for (var i = 0; i < half; i++)
                {
                    var turned = values[start + half + i] * Turns[i * (Size / 2 / half)];
                    (values[start + i], values[start + half + i]) = (values[start + i] + turned, values[start + i] - turned);
                }
            }
        }
    }

    /// <summary>The number with its bits in reversed order.</summary>
    private static int Reverse(int number)
    {
        var reversed = 0;
        for (var bit = 1; bit < Size; bit *= 2)
            reversed = reversed * 2 + ((number & bit) != 0 ? 1 : 0);
        return reversed;
    }
}

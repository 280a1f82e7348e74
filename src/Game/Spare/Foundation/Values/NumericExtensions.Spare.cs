using System.Numerics;

namespace Tidemark.Game;

public static partial class NumericExtensions
{
    public static T ClampMin<T>(this T value, T min) where T : IComparable<T> => value.CompareTo(min) < 0 ? min : value;

    public static float Clamp01(this float value) => value.Clamp(0, 1);
    public static double Clamp01(this double value) => value.Clamp(0, 1);
    public static decimal Clamp01(this decimal value) => value.Clamp(0, 1);

    /// <summary>Keeps only the first decimals of a number, without rounding.</summary>
    public static float Cut(this float value, int tail)
    {
        var power = MathF.Pow(10, tail);
        return MathF.Truncate(value * power) / power;
    }

    /// <summary>The nearest multiple of n.</summary>
    public static int RoundTo(this float value, int n) => n * (int)MathF.Round(value / n);

    /// <inheritdoc cref="RoundTo(float, int)"/>
    public static int RoundTo(this int value, int n) => RoundTo((float)value, n);

    public static bool IsEven(this int value) => int.IsEvenInteger(value);
    public static bool IsOdd(this int value) => int.IsOddInteger(value);

    /// <summary>Converts a value from one range to another.</summary>
    public static float Map(this float value, float sourceFrom, float sourceTo, float destFrom, float destTo)
    {
        if (sourceFrom != 0 || destFrom != 0)
            return (value - sourceFrom) / (sourceTo - sourceFrom) * (destTo - destFrom) + destFrom;
        return value == 0 ? 0 : destTo / sourceTo * value;
    }

    public static Vector2 ToVector2(this float value) => new(value);
    public static Vector3 ToVector3(this float value) => new(value);
    public static Vector4 ToVector4(this float value) => new(value);
}

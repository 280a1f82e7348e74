namespace Tidemark.Game;

public static partial class NumericExtensions
{
    /// <summary>Limits a value. If min is above max, values below min give min, and all others give max.</summary>
    public static T Clamp<T>(this T value, T min, T max) where T : IComparable<T> => value.CompareTo(min) < 0 ? min : value.ClampMax(max);
    public static T ClampMax<T>(this T value, T max) where T : IComparable<T> => value.CompareTo(max) <= 0 ? value : max;
}

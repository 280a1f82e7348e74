namespace Tidemark.Game;

public static partial class NumericExtensions
{
    /// <summary>Unlike Math.Clamp, this accepts a min above max.</summary>
    public static T Clamp<T>(this T value, T min, T max) where T : IComparable<T> => value.CompareTo(min) < 0 ? min : value.ClampMax(max);
    public static T ClampMax<T>(this T value, T max) where T : IComparable<T> => value.CompareTo(max) <= 0 ? value : max;
}

using System.Globalization;

namespace Tidemark.Engine;

/// <summary>A range, written <c>1..3</c>. A single number stands for both ends.</summary>
public readonly record struct MinMax(float Min, float Max) : IParsable<MinMax>
{
    /// <summary>The value at a share of the range: 0 gives the lower end, 1 the upper one.</summary>
    public float At(float share) => Min + (Max - Min) * share;

    public static MinMax Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var range) ? range : throw new FormatException($"'{s}' is not a range such as 1..3.");

    public static bool TryParse(string? s, IFormatProvider? provider, out MinMax result)
    {
        result = default;
        if (s is null)
            return false;
        var dots = s.IndexOf("..", StringComparison.Ordinal);
        var isRead = TryRead(dots < 0 ? s : s.AsSpan(0, dots), out var min) & TryRead(dots < 0 ? s : s.AsSpan(dots + 2), out var max);
        if (isRead && min <= max)
            result = new MinMax(min, max);
        return isRead && min <= max;

        static bool TryRead(ReadOnlySpan<char> text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }
}

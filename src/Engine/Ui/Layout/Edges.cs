using System.Globalization;

namespace Tidemark.Engine;

/// <summary>Padding along the four sides of a rectangle. Written as one number for all, as two (horizontal, vertical), or as four (left, top, right, bottom).</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom) : IParsable<Edges>
{
    public Edges(float all) : this(all, all, all, all) { }

    public float Across => Left + Right;
    public float Upright => Top + Bottom;

    public static Edges Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var edges) ? edges : throw new FormatException($"'{s}' is not one, two or four numbers.");

    public static bool TryParse(string? s, IFormatProvider? provider, out Edges result)
    {
        result = default;
        Span<float> numbers = stackalloc float[4];
        var count = 0;
        foreach (var range in s.AsSpan().Split(' '))
        {
            var part = s.AsSpan()[range];
            if (part.IsEmpty)
                continue;
            if (count == 4 || !float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[count++]))
                return false;
        }
        result = count switch
        {
            1 => new Edges(numbers[0]),
            2 => new Edges(numbers[0], numbers[1], numbers[0], numbers[1]),
            _ => new Edges(numbers[0], numbers[1], numbers[2], numbers[3]),
        };
        return count is 1 or 2 or 4;
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Tidemark.Engine;

/// <summary>A drawn path, written as in SVG: <c>M14 14 L50 50</c>.</summary>
public readonly record struct PathData(string Text) : IParsable<PathData>
{
    public static PathData Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var path) ? path : throw new FormatException($"'{s}' is not a path such as M14 14 L50 50.");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out PathData result)
    {
        result = new PathData(s ?? "");
        var (command, numbers) = ('\0', 0);
        var at = 0;
        while (at < result.Text.Length)
        {
            var letter = result.Text[at];
            if (letter is ' ' or ',')
            {
                at++;
            }
            else if (char.IsAsciiLetter(letter))
            {
                if (!IsWhole(command, numbers) || (command == '\0' && letter is not ('M' or 'm')))
                    return false;
                (command, numbers) = (letter, 0);
                at++;
            }
            else
            {
                var start = at++;
                while (at < result.Text.Length && (char.IsAsciiDigit(result.Text[at]) || result.Text[at] == '.'))
                    at++;
                if (!float.TryParse(result.Text.AsSpan(start, at - start), NumberStyles.Float, CultureInfo.InvariantCulture, out _))
                    return false;
                numbers++;
            }
        }
        return command != '\0' && IsWhole(command, numbers);
    }

    /// <summary>Whether a command has all its numbers. Several sets of numbers are allowed.</summary>
    private static bool IsWhole(char command, int numbers)
    {
        var set = char.ToUpperInvariant(command) switch
        {
            '\0' or 'Z' => 0,
            'H' or 'V' => 1,
            'M' or 'L' or 'T' => 2,
            'Q' or 'S' => 4,
            'C' => 6,
            'A' => 7,
            _ => -1,
        };
        return set == 0 ? numbers == 0 : set > 0 && numbers > 0 && numbers % set == 0;
    }
}

using System.Globalization;

namespace Tidemark.Engine;

/// <summary>
/// A line of notes, one word a step: <c>C4</c> begins a note, <c>C4+E4</c> a chord, <c>.</c> waits, <c>.*8</c> waits for eight
/// steps, and <c>|</c> only helps the eye.
/// </summary>
/// <param name="Steps">The notes that begin in each step, in semitones above middle C.</param>
public readonly record struct NoteLine(int[][] Steps) : IParsable<NoteLine>
{
    private const string Scale = "C D EF G A B";

    public static NoteLine Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var line) ? line : throw new FormatException($"'{s}' is not a line of notes such as C4 . E4+G4 .");

    public static bool TryParse(string? s, IFormatProvider? provider, out NoteLine result)
    {
        var steps = new List<int[]>();
        foreach (var word in (s ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
                continue;
            var (step, times) = word.Split('*') is [var first, var second] ? (first, int.TryParse(second, CultureInfo.InvariantCulture, out var count) ? count : 0) : (word, 1);
            var notes = step == "." ? [] : Array.ConvertAll(step.Split('+'), ReadNote);
            if (times <= 0 || Array.Exists(notes, note => note is null))
            {
                result = default;
                return false;
            }
            steps.AddRange(Enumerable.Repeat(Array.ConvertAll(notes, note => note!.Value), times));
        }
        result = new NoteLine([.. steps]);
        return true;
    }

    /// <summary>Semitones from middle C: <c>A4</c> is 9, <c>C#4</c> is 1, <c>Bb3</c> is -2.</summary>
    private static int? ReadNote(string note)
    {
        if (note.Length is < 2 or > 3 || note[0] == ' ' || Scale.IndexOf(note[0]) is var tone && tone < 0 || !char.IsAsciiDigit(note[^1]))
            return null;
        var shift = note.Length == 2 ? 0 : note[1] switch { '#' => 1, 'b' => -1, _ => (int?)null };
        return tone + shift + (note[^1] - '4') * 12;
    }
}

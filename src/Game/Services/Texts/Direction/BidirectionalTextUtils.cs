using System.Text;

namespace Tidemark.Game;

/// <summary>Reorders text for labels, which are drawn from left to right.</summary>
public static class BidirectionalTextUtils
{
    /// <summary>Puts the characters of a line into the order in which they are seen, from the left.</summary>
    public static string ConvertToLtr(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        var table = World.Current.State<UnicodeTable>();
        table.Load();
        return string.Create(text.Length, (text, table), static (seen, source) =>
        {
            var next = seen.Length;
            for (var start = 0; start < source.text.Length;)
            {
                var isTurned = source.table.IsRtlChar(Read(source.text, start, out var length));
                var end = start + length;
                while (end < source.text.Length && source.table.IsRtlChar(Read(source.text, end, out length)) == isTurned)
                    end += length;
                next -= end - start;
                Put(source.text.AsSpan(start, end - start), seen.Slice(next, end - start), isTurned);
                start = end;
            }
        });
    }

    private static void Put(ReadOnlySpan<char> run, Span<char> place, bool isTurned)
    {
        if (!isTurned)
        {
            run.CopyTo(place);
            return;
        }
        for (int i = 0, length; i < run.Length; i += length)
        {
            Read(run, i, out length);
            run.Slice(i, length).CopyTo(place[(place.Length - i - length)..]);
        }
    }

    /// <summary>The character at a place in the text. Half a surrogate pair also counts as a character.</summary>
    private static int Read(ReadOnlySpan<char> text, int at, out int length)
    {
        var isWhole = Rune.DecodeFromUtf16(text[at..], out var rune, out length) == System.Buffers.OperationStatus.Done;
        return isWhole ? rune.Value : text[at];
    }
}

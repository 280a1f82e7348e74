using System.Globalization;
using System.Text.RegularExpressions;

namespace Tidemark.Engine.Tests;

public class TextLayoutTests
{
    [Theory]
    [InlineData("one two three", 7, "one two|three")]
    [InlineData("one   two", 4, "one|two")]                          // spaces at the end of a line take no room
    [InlineData("one\ntwo\n", 9, "one|two|")]
    [InlineData("one\u00a0two three", 7, "one\u00a0two|three")]
    [InlineData("a one\u00a0two", 7, "a|one\u00a0two")]
    [InlineData("well-known 12-40", 6, "well-|known|12-40")]
    [InlineData("extraordinary", 5, "extra|ordin|ary")]              // longer than a line
    [InlineData("is extraordinary", 5, "is|extra|ordin|ary")]
    [InlineData("你好世界你好", 8, "你好世界|你好")]
    [InlineData("你好世界。你好", 8, "你好世|界。你好")]               // no line begins with a full stop
    [InlineData("你好世「界」", 8, "你好世|「界」")]                   // and none ends with an opening bracket
    [InlineData("船を待って", 6, "船を|待って")]
    [InlineData("你好 Tidemark", 8, "你好|Tidemark")]
    [InlineData("ab👨‍👩‍👧cd", 4, "ab👨‍👩‍👧|cd")]                          // one emoji of eight code units
    [InlineData("👍🏽👍🏽👍🏽", 4, "👍🏽👍🏽|👍🏽")]
    [InlineData("", 5, "")]
    public void LinesBreakWhereAReaderExpectsIt(string text, int letters, string lines) => Assert.Equal(lines, Break(text, letters));

    [Theory]
    [InlineData("شجرة جزيرة 120 قارب بحر", 15, "120 ةريزج ةرجش|رحب براق")]      // lines break first, then they are turned
    [InlineData("شجرة 12/40 قارب", 99, "براق 12/40 ةرجش")]
    [InlineData("قارب Level 2 👍🏽 بحر", 99, "رحب 👍🏽 Level 2 براق")]
    [InlineData("شجرة (قارب)!", 99, "!)براق( ةرجش")]                             // seen from the right, brackets are drawn mirrored
    [InlineData("Tidemark 2", 99, "Tidemark 2")]
    public void ArabicIsSeenFromTheRight(string text, int letters, string lines) => Assert.Equal(lines, Break(text, letters, TurnWords));

    [Theory]
    [InlineData("Play", 100, 40, 33)]            // by height: 33 × 1.2 = 39.6
    [InlineData("Play", 50, 99, 25)]             // by width: 4 × 0.5 × 25
    [InlineData("Play now", 50, 99, 25)]         // in two lines
    [InlineData("Play", 500, 500, 60)]           // not beyond the most
    [InlineData("Play", 5, 5, 10)]               // nor below the least
    public void TheLargestSizeThatFitsIsTaken(string text, float width, float height, float size)
    {
        Assert.Equal(size, Lay(text).FindSize(10, 60, width, height, wraps: true));
    }

    [Theory]
    [InlineData("Chests, holes and bosses hide gold", 30, "Chests, holes and|bosses hide gold")]
    [InlineData("one two\nthree four five six", 14, "one two|three four|five six")]
    [InlineData("extraordinary", 5, "extra|ordin|ary")]
    public void NoWordIsLeftAloneInTheLastLine(string text, int letters, string lines)
    {
        var layout = Lay(text);
        layout.Break(letters * FixedGlyphs.Width);
        layout.Balance();

        Assert.Equal(lines, string.Join('|', layout.Lines.Select(line => text[line.Start..line.End])));
    }

    [Fact]
    public void AMeasuredTextFitsItsOwnWidth()
    {
        var layout = Lay("Bring wood to the mill");
        layout.Break(float.PositiveInfinity);
        layout.Break(layout.Width);

        Assert.Single(layout.Lines);
    }

    /// <summary>The lines as they are seen, put together from their glyphs.</summary>
    private static string Break(string text, int letters, Func<string, string>? reorder = null)
    {
        var layout = Lay(text, reorder);
        layout.Break(letters * FixedGlyphs.Width);
        return string.Join('|', layout.Lines.Select(See));

        string See(TextLine line)
        {
            var glyphs = new List<Glyph>();
            layout.GetGlyphs(line, glyphs);
            return string.Concat(glyphs.Select(glyph => StringInfo.GetNextTextElement(text, glyph.Character)));
        }
    }

    private static TextLayout Lay(string text, Func<string, string>? reorder = null)
    {
        var layout = new TextLayout(new FixedGlyphs());
        layout.SetText(text, Font.Bold, reorder);
        return layout;
    }

    private static string TurnWords(string phrase) => string.Concat(Regex.Matches(phrase, "[؀-ۿ]+|[^؀-ۿ]+").Reverse().Select(run =>
        run.Value[0] is >= '\u0600' and <= '\u06ff' ? string.Concat(run.Value.Reverse()) : run.Value));
}

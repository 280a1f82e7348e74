using System.Globalization;

namespace Tidemark.Game.Tests;

public sealed class NumberTextTests
{
    [Theory]
    [InlineData(0.7, -1, "0")]
    [InlineData(999.95, -1, "999.9")]
    [InlineData(1000, -1, "1K")]
    [InlineData(1130, 2, "1.13K")]
    [InlineData(1139, 2, "1.13K")]
    [InlineData(1999, 0, "1K")]
    [InlineData(-1234, -1, "-1.3K")]
    [InlineData(999999, -1, "999.9K")]
    [InlineData(1500000, -1, "1.5M")]
    [InlineData(1e12, -1, "1T")]
    [InlineData(1e15, -1, "1AA")]
    [InlineData(2.5e91, -1, "25AZ")]
    [InlineData(1e93, -1, "1BA")]
    public void LettersStandForThousandsAndNothingIsRoundedUp(double value, int digits, string text) => Assert.Equal(text, InEnglish(() => AANotationNumberFormatter.Default.FormatNumber(value, digits)));

    [Theory]
    [InlineData(0, "0")]
    [InlineData(999, "999")]
    [InlineData(1500, "1.5k")]
    [InlineData(999999.9, "1000k")]
    [InlineData(0.002, "2m")]
    [InlineData(5e-7, "500n")]
    [InlineData(2e-25, "0.2y")]
    public void PrefixesStandForUnits(double value, string text) => Assert.Equal(text, InEnglish(() => SINumberFormatter.Default.FormatNumber(value)));

    [Fact]
    public void FormattersWorkInsideOtherTexts()
    {
        var letters = AANotationNumberFormatter.Default;
        Assert.Equal("1.23K 1.2K 1234 wood ", InEnglish(() => string.Format(letters, "{0:N2} {0:N} {0:D} {1} {2}", 1234, "wood", null)));
        Assert.Throws<NotSupportedException>(() => string.Format(letters, "{0:N}", 1m));
    }

    [Fact]
    public void SpansReadLikeAClock()
    {
        var long_ = new TimeSpan(1, 18, 5, 9);
        Assert.Equal(("42:05:09", "42:05", "2525:09"), (long_.ToHHMMSS(), long_.ToHHMM(), long_.ToMMSS()));
        Assert.Equal("00:00", TimeSpan.FromSeconds(-5).ToMMSS());

        using var world = new World();
        var label = world.CreateObject("Label").AddComponent<Text>();
        var shown = new List<string>();
        foreach (var span in (TimeSpan[])[long_, new(23, 59, 30), new(0, 0, 59), TimeSpan.Zero])
        {
            Helpers.SetLongTimerText(label, span);
            shown.Add(label.Value);
        }
        Assert.Equal(["01D 18H", "23:59:30", "00:59", "00:00"], shown);
    }

    [Fact]
    public void DatesAreCutToWholeSteps()
    {
        var date = new DateTime(1970, 1, 1, 12, 34, 56, 789, DateTimeKind.Local);
        Assert.Equal(12 * 3600 + 34 * 60 + 56, date.ToUnixTimestamp());
        Assert.Equal((new DateTime(1970, 1, 1, 12, 34, 0), DateTimeKind.Local), (date.Trim(TimeSpan.TicksPerMinute), date.Trim(TimeSpan.TicksPerMinute).Kind));
        Assert.Equal(date.ToUnixTimestamp(), DateTimeUtils.FromUnixTimestamp(date.ToUnixTimestamp()).ToUnixTimestamp());
    }

    [Theory]
    [InlineData("abc def ghi", 50, true, "abc|def|ghi", "30|30|30")]
    [InlineData("12 345", 40, true, "12 3|45", "40|20")]
    [InlineData("12 345", 40, false, "12|345", "20|30")]
    [InlineData("abcdef", 40, true, "abcd|ef", "40|20")]
    [InlineData("abc\n", 0, true, "abc|", "30|0")]
    [InlineData("aWb W c", 15, true, "a|W|b|W|c", "10|20|10|20|10")]
    [InlineData("a  b", 0, true, "a  b", "40")]
    public void LinesBreakAtSpacesAndLoseNoLetter(string text, int width, bool breakDigits, string lines, string lengths)
    {
        var wrapped = new FennelTextWrapper(letter => letter == 'W' ? 20 : 10) { MaxWidth = width, BreakDigits = breakDigits }.Wrap(text);
        Assert.Equal((lines, lengths), (string.Join('|', wrapped.String), string.Join('|', wrapped.Length.Select(length => $"{length:0}"))));
    }

    [Fact]
    public void TheLineThatCrossesTheHeightIsTheLast() =>
        Assert.Equal(["a", "b", "c"], new FennelTextWrapper(_ => 10) { MaxWidth = 10, MaxLines = 2 }.Wrap("a b c d e").String);

    private static string InEnglish(Func<string> write)
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");
        try
        {
            return write();
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }
}

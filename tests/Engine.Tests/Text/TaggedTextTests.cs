namespace Tidemark.Engine.Tests;

public class TaggedTextTests
{
    [Theory]
    [InlineData("plain", "plain", "")]
    [InlineData("a <b>bold</b> word", "a bold word", "bold:b")]
    [InlineData("<color=#ff0000>red</color>, <color=Lime>green</color>", "red, green", "red:#FF0000FF green:#00FF00FF")]
    [InlineData("<color=red>a<color=blue>b</color>c</color>d", "abcd", "a:#FF0000FF b:#0000FFFF c:#FF0000FF")]
    [InlineData("<color=#ffffff00>hidden", "hidden", "hidden:#FFFFFF00")]
    [InlineData("<b><color=red>x</color></b>", "x", "x:#FF0000FFb")]
    [InlineData("<i>a</i> <color=nope>b</color> 1 < 2 > 0 </b>", "<i>a</i> <color=nope>b</color> 1 < 2 > 0 </b>", "")]   // shown as written
    public void TagsBecomeSpans(string value, string plain, string spans)
    {
        var text = new TaggedText();
        text.Read(value, hasTags: true);

        Assert.Equal(plain, text.Plain);
        Assert.Equal(spans, string.Join(' ', text.Spans.Select(span => $"{plain[span.Start..span.End]}:{Write(span.Color)}{(span.IsBold ? "b" : "")}")));

        static string Write(Color? color) => color is { } c && (Color32)c is var b ? $"#{b.R:X2}{b.G:X2}{b.B:X2}{b.A:X2}" : "";
    }
}

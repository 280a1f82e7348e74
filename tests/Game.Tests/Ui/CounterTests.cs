namespace Tidemark.Game.Tests;

public sealed class CounterTests
{
    [Theory]
    [InlineData(NumberFormatterType.None, 12400, "12400")]
    [InlineData(NumberFormatterType.AANotation, 12490, "12.4K")]
    [InlineData(NumberFormatterType.SI, 1_250_000, "1.2M")]
    public void NumbersAreWrittenShort(NumberFormatterType type, int value, string text)
    {
        using var hud = new UiBench("/Hud: { Canvas:, /Count: { Text:, UIIntTextValue: { prefix: '+' } } }");
        var count = hud.Get<UIIntTextValue>("Hud/Count");
        count.Formatter = type;
        count.Value = value;
        Assert.Equal("+" + text, count.Text.Value);
    }

    [Fact]
    public void ACounterCountsOnWhileTheGameIsPaused()
    {
        using var hud = new UiBench("/Hud: { Canvas:, /Count: { Text:, UIIntTextValue: } }");
        var count = hud.Get<UIIntTextValue>("Hud/Count");
        hud.World.Clock.Pause(this);
        count.AnimateTo(100, 1);
        hud.Run(0.2f);
        Assert.InRange(count.Value, 1, 99);
        hud.Run(1);
        Assert.Equal("100", count.Text.Value);
        count.AnimateTo(0, 1);
        count.Show(7);
        hud.Run(1);
        Assert.Equal(7, count.Value);
    }

    [Fact]
    public void ABarBouncesWhenItGrowsAndNeverCountsBeyondItsTarget()
    {
        using var hud = new UiBench("/Hud: { Canvas:, /Bar: { UIProgressBar: { progressImage: /Fill, xpCounter: /Count }, /Fill: { Image: { fill: Bar } }, /Count: { Text: } } }");
        var (bar, count) = (hud.Get<UIProgressBar>("Hud/Bar"), hud.Get<Text>("Hud/Bar/Count"));
        bar.Initialize(2, 10);
        Assert.Equal(("2 / 10", 0.2f, 1f), (count.Value, bar.Progress, bar.Transform.LocalScale.X));
        bar.UpdateValue(12, animated: true);
        hud.Run(0.05f);
        Assert.True(bar.Transform.LocalScale.X > 1);
        hud.Run(0.5f);
        Assert.Equal(("10 / 10", 1f, 1f), (count.Value, bar.Progress, bar.Transform.LocalScale.X));
        bar.UpdateValue(5, animated: false);
        hud.World.Tick();
        Assert.Equal(("5 / 10", 1f), (count.Value, bar.Transform.LocalScale.X));
    }
}

using System.Globalization;

namespace Tidemark.Game.Tests;

public sealed class FpsMeterTests
{
    [Fact]
    public void ItCountsPicturesAndNotTicks()
    {
        using var bench = new ConsoleBench(static designer => designer.AddFpsMeterOverlay(), opens: false);
        var rate = bench.World.Find<FpsMeterOverlay>()!.GetComponentInChildren<Text>()!;
        bench.World.Run(1);
        Assert.Equal(0, Rate());
        ((HeadlessWindow)bench.World.Platform.Window).PictureCount += 100;
        bench.World.Run(0.5f);
        Assert.True(Rate() > 0);

        float Rate() => float.Parse(rate.Value, CultureInfo.CurrentCulture);
    }
}

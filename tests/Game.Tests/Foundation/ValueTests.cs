using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ValueTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(5, 5, true)]
    [InlineData(10, 5, true)]
    [InlineData(10, 10, true)]
    [InlineData(15, 10, false)]
    [InlineData(-100, 0, false)]
    [InlineData(11, 5, false)]
    public void APolygonEndsAtItsBorder(float x, float y, bool isInside)
    {
        Vector3[] square = [new(0, 0, 9), new(5, 0, 9), new(10, 0, 9), new(10, 10, 9), new(0, 10, 9)];
        Assert.Equal(isInside, new Vector3(x, y, 0).IsInPolygon(square));
        Array.Reverse(square);
        Assert.Equal(isInside, new Vector3(x, y, 0).IsInPolygon(square));
    }

    [Fact]
    public void NumbersAreLimitedRoundedAndMapped()
    {
        Assert.Equal((3, 1, 2), (5.Clamp(1, 3), 0.Clamp(1, 3), 2.Clamp(1, 3)));
        Assert.Equal(1, 5.Clamp(3, 1));
        Assert.Equal(0, float.NaN.Clamp01());
        Assert.Equal((20, 40, -1.23f), (25.RoundTo(10), 35.RoundTo(10), (-1.239f).Cut(2)));
        Assert.Equal((50, 0, 15), (5f.Map(0, 10, 0, 100), 0f.Map(0, 0, 0, 100), 5f.Map(0, 10, 10, 20)));
        Assert.Equal((1, 10, 1_000_000_000), (Helpers.TransferResourceIncrement(9), Helpers.TransferResourceIncrement(10), Helpers.TransferResourceIncrement(95)));
        Assert.Equal(new Vector3(0, 2, 0), Helpers.Round(new Vector3(0.5f, 1.5f, -0.5f)));
    }

    [Fact]
    public void PlacesAreFoundOnLinesAndInRectangles()
    {
        var (a, b) = (Vector3.Zero, new Vector3(10, 0, 0));
        Assert.Equal((a, new Vector3(4, 0, 0), b), (new Vector3(-3, 1, 0).ClosestPointOnLine(a, b), new Vector3(4, 5, 0).ClosestPointOnLine(a, b), new Vector3(99, 1, 0).ClosestPointOnLine(a, b)));
        Assert.Equal(new Rect(new Vector2(-5), new Vector2(15)), new Rect(Vector2.Zero, new Vector2(10)).ScaleSizeBy(2));
        Assert.Equal([1, 2], Enumerable.Range(0, 50).Select(_ => (1, 2).RandomBetween(inclusiveMax: true)).Distinct().Order());
        Assert.Equal((1 / 32f, 1), (EasingFunction.EaseInExpo(0, 1, 0.5f), EasingFunction.EaseInExpo(0, 1, 1)));
    }

    [Fact]
    public void ColoursKeepTheirHue()
    {
        Assert.Equal((0, 120, 240), (Color.White.GetHue(), new Color(0, 1, 0).GetHue(), new Color(0, 0, 1).GetHue()));
        var orange = new Color32(255, 128, 0);
        Assert.Equal(("#FF8000FF", orange), (orange.ToHex(), orange.ToUInt().ToColor32()));
        Assert.Equal("<color=#FF8000FF>5</color> of <color=#FFFFFFFF>7</color>", "{0} of {1}".FormatColored(5, orange, 7, Color.White));
        Assert.Equal("{0}", "{0}".FormatColored([]));
    }

    [Theory]
    [InlineData("a/b/c", "a/b")]
    [InlineData("a/b/", "a")]
    [InlineData("/a", "")]
    [InlineData("abc", "")]
    public void PathsLoseTheirLastStep(string path, string rest) => Assert.Equal(rest, path.RemoveLastPathComponent());

    [Fact]
    public void ChanceStaysInItsBounds()
    {
        int[] pool = [1, 2, 3];
        for (var i = 0; i < 500; i++)
        {
            Assert.InRange(Foundation.Random.ThrowDice(6), 0, 5);
            Assert.Equal(3, pool.GetRandom(5, withDuplicates: false).Distinct().Count());
        }
        Assert.Equal([1, 2, 3, 1, 2, 3], pool.GetRandom(7, withDuplicates: true).Take(6));
        Assert.Empty(Array.Empty<int>().GetRandom(3, withDuplicates: true));
        Assert.Equal(0, Array.Empty<int>().RandomOrDefault());

        List<(string Name, float Weight)> fish = [("none", 0), ("herring", 1), ("none", 0), ("tuna", 3), ("none", 0)];
        var caught = Enumerable.Range(0, 4000).Select(_ => Helpers.RandomElementByWeight(fish, one => one.Weight).Name).CountBy(name => name).ToDictionary();
        Assert.Equal(["herring", "tuna"], caught.Keys.Order());
        Assert.InRange(caught["tuna"], 2800, 3200);
    }

    [Fact]
    public void ListsTakeEachElementOnce()
    {
        List<int> list = [1, 2];
        Assert.False(list.InsertExclusive(0, 2));
        Assert.True(list.InsertExclusive(-5, 0) && list.InsertExclusive(99, 3));
        Assert.Equal([0, 1, 2, 3], list);
        Assert.Equal((true, false), (list.Any(one => one > 1, 2), list.Any(one => one > 1, 3)));
        Assert.Null(list.SelfConcat(0));
        Assert.Equal([3, 0, 1, 2, 3], new[] { 3 }.Concat(list.SelfConcat(2)!.Take(4)));
    }

    [Fact]
    public void AHistoryCountsWhatIsMissingAsZero()
    {
        var history = new Vector3HistoryCache(4);
        history.Append(new Vector3(4));
        Assert.Equal(Vector3.One, history.GetAverage());
        for (var i = 0; i < 4; i++)
            history.Append(new Vector3(8));
        Assert.Equal(new Vector3(8), history.GetAverage());
    }
}

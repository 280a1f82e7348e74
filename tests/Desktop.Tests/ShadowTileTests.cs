using System.Numerics;
using Tidemark.Desktop.Rendering;

namespace Tidemark.Desktop.Tests;

public sealed class ShadowTileTests
{
    private const float Texel = 0.04f;
    private const int Most = 256;

    private readonly ShadowTiles _tiles = new();

    [Fact]
    public void ATileIsDrawnOnceWhileTheCameraMoves()
    {
        var drawn = Look(new Vector2(-20, -12));
        Assert.Equal(0, Look(new Vector2(-20, -12)));
        for (var x = -20f; x < 20; x += 0.25f)
            drawn += Look(new Vector2(x, -12));
        // The ground that was in sight at any time, and one tile more on each side.
        var tile = ShadowTiles.Side * Texel;
        var columns = 80 / tile + 2;
        Assert.InRange(drawn, 1, (int)(columns * (24 / tile + 2)));
    }

    [Fact]
    public void TheNextTilesAreDrawnBeforeTheyComeIntoSight()
    {
        Look(Vector2.Zero);
        Assert.Equal(0, Look(new Vector2(0.1f, 0)));
        Assert.True(_tiles.TryTakeNext(out _, out var ground));
        Assert.True(ground.Min.X >= 40);
        Assert.Equal(0, Look(new Vector2(ground.Max.X - 40.1f, 0)));
    }

    [Fact]
    public void OnlyWhatChangedIsDrawnAgain()
    {
        Look(Vector2.Zero);
        _tiles.MarkChanged(Rect.FromSize(new Vector2(7, 7), new Vector2(0.5f)));
        Assert.True(_tiles.TryTakeChanged(out var part, out var ground));
        Assert.Equal((ShadowTiles.Side, ShadowTiles.Side), (part.Width, part.Height));
        Assert.True(ground.Contains(new Vector2(7.2f)));
        Assert.False(_tiles.TryTakeChanged(out _, out _));
    }

    [Fact]
    public void GroundOverTheEdgeOfTheMapGoesOnAtItsOtherSide()
    {
        Look(Vector2.Zero);
        var parts = new List<PixelArea>();
        _tiles.Locate(Rect.FromSize(new Vector2(-1), new Vector2(2)), parts);
        Assert.Equal(4, parts.Count);
        Assert.All(parts, part => Assert.True(part.X >= 0 && part.Y >= 0 && part.X + part.Width <= _tiles.Width && part.Y + part.Height <= _tiles.Height));
        Assert.InRange(parts.Sum(part => part.Width * part.Height) * Texel * Texel, 4, 5);
    }

    /// <summary>Looks at a piece of ground and draws what is missing there.</summary>
    /// <returns>How many tiles that took.</returns>
    private int Look(Vector2 corner)
    {
        _tiles.Aim(Rect.FromSize(corner, new Vector2(40, 24)), Texel, Most);
        var tiles = 0;
        while (_tiles.TryTakeChanged(out var part, out _))
            tiles += part.Width * part.Height / (ShadowTiles.Side * ShadowTiles.Side);
        return tiles;
    }
}

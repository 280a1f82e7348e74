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
        // The most tiles that the view can touch on its way, with one more on each side.
        var tile = ShadowTiles.Side * Texel;
        var columns = 80 / tile + 2;
        Assert.InRange(drawn, 1, (int)(columns * (24 / tile + 2)));
    }

    [Fact]
    public void TheNextTilesAreDrawnBeforeTheyComeIntoSight()
    {
        Look(Vector2.Zero);
        Assert.Equal(0, Look(new Vector2(0.1f, 0)));
        var column = 0f;
        while (_tiles.TryTakeNext(out var part))
            column = part.Ground.Min.X;
        Assert.True(column >= 40);
        Assert.Equal(0, Look(new Vector2(column + ShadowTiles.Side * Texel - 40.1f, 0)));
    }

    [Fact]
    public void WhereSomethingHasGoneTheShadowsAreDrawnAgainButNotAllAtOnce()
    {
        Look(Vector2.Zero);
        Look(Vector2.Zero);
        _tiles.MarkLeft(Rect.FromSize(new Vector2(7, 7), new Vector2(0.5f)));
        Assert.False(_tiles.TryTakeMissing(out _));
        Assert.True(_tiles.TryTakeNext(out var part));
        Assert.Equal((ShadowTiles.Side, ShadowTiles.Side), (part.Pixels.Width, part.Pixels.Height));
        Assert.True(part.Ground.Contains(new Vector2(7.2f)));
        Assert.False(_tiles.TryTakeNext(out _));

        _tiles.MarkLeft(_tiles.Area);
        Assert.True(_tiles.TryTakeNext(out _));
        Assert.True(_tiles.TryTakeNext(out _));
    }

    [Fact]
    public void WhatComesIsDrawnOverTheTilesInSightAndForgottenElsewhere()
    {
        Look(Vector2.Zero);
        while (_tiles.TryTakeNext(out _)) { }
        var thing = Rect.FromSize(new Vector2(39, 7), new Vector2(9, 1));
        Assert.True(_tiles.MarkCome(thing));
        var parts = new List<ShadowPart>();
        _tiles.LocateShown(thing, parts);
        Assert.True(Assert.Single(parts).Ground.Contains(new Vector2(39.5f, 7.5f)));
        Assert.False(_tiles.TryTakeMissing(out _));

        Assert.False(_tiles.MarkCome(Rect.FromSize(new Vector2(60, 7), new Vector2(1))));
    }

    [Fact]
    public void GroundOverTheEdgeOfTheMapGoesOnAtItsOtherSide()
    {
        Look(Vector2.Zero);
        var parts = new List<ShadowPart>();
        _tiles.Locate(Rect.FromSize(new Vector2(-1), new Vector2(2)), parts);
        Assert.Equal(4, parts.Count);
        Assert.All(parts, part => Assert.True(part.Pixels is var (x, y, width, height) && x >= 0 && y >= 0 && x + width <= _tiles.Width && y + height <= _tiles.Height));
        Assert.InRange(parts.Sum(part => part.Ground.Width * part.Ground.Height), 4, 5);
    }

    /// <summary>A wood that is drawn into the shadow map as a whole, and reaches far out of sight, must not throw shadows of its last trees before the hero's feet.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(17, 11)]
    [InlineData(-33, -7)]
    public void NothingBeyondTheGroundInSightHasAPlaceInItsParts(float east, float north)
    {
        Look(Vector2.Zero);
        Look(new Vector2(east, north));
        var parts = new List<ShadowPart>();
        _tiles.LocateShown(_tiles.Area, parts);
        var (edge, area) = (new Vector2(2.1f * Texel), _tiles.Area);
        Assert.All(parts, part => Assert.True(new Rect(area.Min - edge, area.Max + edge) is var most && most.Contains(part.Ground.Min) && most.Contains(part.Ground.Max)));
        Assert.InRange(parts.Sum(part => part.Ground.Width * part.Ground.Height), area.Width * area.Height, (area.Width + 2 * edge.X) * (area.Height + 2 * edge.Y));
        Assert.All(parts, part => Assert.True(part.Pixels is var (x, y, width, height) && x >= 0 && y >= 0 && x + width <= _tiles.Width && y + height <= _tiles.Height));
    }

    [Fact]
    public void AMapThatIsFinerThanItMustBeIsKept()
    {
        Look(Vector2.Zero);
        Assert.False(_tiles.Aim(_tiles.Area, Texel * 1.3f, Most));
        Assert.True(_tiles.Aim(_tiles.Area, Texel * 1.3f, Most / 8));
    }

    /// <summary>Aims the shadow map at a piece of ground, and draws the tiles that are missing there.</summary>
    /// <returns>How many tiles were drawn.</returns>
    private int Look(Vector2 corner)
    {
        _tiles.Aim(Rect.FromSize(corner, new Vector2(40, 24)), Texel, Most);
        var tiles = 0;
        while (_tiles.TryTakeMissing(out var part))
            tiles += part.Pixels.Width * part.Pixels.Height / (ShadowTiles.Side * ShadowTiles.Side);
        return tiles;
    }
}

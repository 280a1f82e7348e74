using System.Numerics;
using Tidemark.Desktop.Rendering;

namespace Tidemark.Desktop.Tests;

/// <summary>What spares the graphics card some work must not change the picture.</summary>
public sealed class SparedDrawingTests
{
    [Fact]
    public void ABundledThingStandsFacesAndSwaysAsItWouldAlone()
    {
        var place = Matrix4x4.CreateScale(2) * Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(10, 1, -5);
        var copy = MeshInstance.Plain with { Own = -MathF.PI / 2 };
        copy.Place(place);
        MeshVertex[] corners =
        [
            new() { Position = Vector3.UnitX, Normal = Vector3.UnitZ },
            new() { Position = Vector3.UnitY, Normal = Vector3.UnitZ, Sway = 200 },
            new() { Position = Vector3.UnitZ, Normal = Vector3.UnitY, Ground = 255 },
        ];
        var placer = new MeshPlacer(copy, default);
        var placed = corners.Select(corner => placer.Place(corner)).ToArray();

        Assert.All(corners.Zip(placed), pair => Assert.True(Vector3.Distance(Vector3.Transform(pair.First.Position, place), pair.Second.Position) < 1e-5f));
        Assert.Equal([Vector3.UnitX, Vector3.UnitX, Vector3.UnitY], placed.Select(corner => corner.Normal));
        Assert.Equal([0, 192, 255], placed.Select(corner => (int)corner.Ground));
    }

    /// <summary>A thing that has joined the bundle must not be drawn alone as well: risen land once appeared a second time in the middle of the sea.</summary>
    [Fact]
    public void WhatHasGoneIntoTheBundleIsNotDrawnAlone()
    {
        var batch = new MeshBatch(null!, new MeshSlot(0, 3), ShaderOptions.None);
        batch.Add(MeshInstance.Plain);
        batch.Look(sees: null);
        Assert.Single(batch.Parts);
        batch.Clear();
        Assert.Empty(batch.Parts);
    }

    [Theory]
    [InlineData(0, 5, 1, true)]
    [InlineData(0, -5, 1, false)]
    [InlineData(0, 2, 1, false)]            // the face lies higher
    [InlineData(0, 2, 0, true)]             // but light from there comes from far above
    [InlineData(0, 0, 0, true)]             // without a viewer all is needed
    public void OfABundledThingOnlyFacesThatLookAtTheViewerAreDrawn(float x, float y, float w, bool isSeen)
    {
        var copy = MeshInstance.Plain;
        copy.Place(Matrix4x4.CreateScale(2) * Matrix4x4.CreateRotationY(1) * Matrix4x4.CreateTranslation(0, 3, 0));

        Assert.Equal(isSeen, new MeshPlacer(copy, new Vector4(x, y, 0, w)).IsSeen(Vector3.Zero, Vector3.UnitZ, Vector3.UnitX));
    }

    /// <summary>The undersides of upright things are left out. In a thing pressed together from one side they may be seen from above.</summary>
    [Theory]
    [InlineData(2, 2, 2, true)]
    [InlineData(0.4f, 1, 1, false)]
    [InlineData(1, 0.4f, 1, false)]
    [InlineData(1, 1, 0.4f, false)]
    public void AThingPressedTogetherIsNotUpright(float width, float height, float depth, bool isUpright)
    {
        foreach (var turn in (ReadOnlySpan<float>)[0, MathF.PI / 4, MathF.PI / 2, 3])
        {
            var copy = MeshInstance.Plain;
            copy.Place(Matrix4x4.CreateScale(width, height, depth) * Matrix4x4.CreateRotationY(turn));
            Assert.Equal(isUpright, copy.IsUpright);
        }
    }

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(-9, 6, true)]       // out of sight, but its shadow reaches in
    [InlineData(-9, 1, false)]
    [InlineData(9, 6, false)]       // its shadow falls away
    public void OnlyShadowsThatFallIntoSightAreDrawn(float east, float height, bool isDrawn)
    {
        // Ten metres from side to side, with the sun in the west.
        var view = Matrix4x4.CreateLookAtLeftHanded(new Vector3(0, 20, 0), Vector3.Zero, Vector3.UnitZ) * Matrix4x4.CreateOrthographicLeftHanded(10, 10, 1, 50);
        var thing = new Bounds(new Vector3(east - 0.5f, 0, -0.5f), new Vector3(east + 0.5f, height, 0.5f));

        Assert.Equal(isDrawn, ShadowSlant.From(new Vector3(-1, 1, 0)).FallsInto(new Frustum(view), thing));
    }

    [Theory]
    [InlineData(0, -2, 3, true)]            // a tree between him and the eye
    [InlineData(0, 2, 3, false)]            // one behind him
    [InlineData(0, -2, 0.6f, false)]        // grass before his feet
    [InlineData(0, -1.2f, 1.5f, false)]     // a loaded cart before his legs
    [InlineData(3, -2, 3, false)]           // a tree beside the way
    [InlineData(0, -0.3f, 1.6f, false)]     // what he carries
    public void OnlyWhatStandsInTheWayHidesTheHero(float east, float north, float height, bool isHidden)
    {
        var hero = new Bounds(new Vector3(-0.5f, 0, -0.4f), new Vector3(0.5f, 2, 0.4f));
        var thing = new Bounds(new Vector3(east - 0.4f, 0, north - 0.4f), new Vector3(east + 0.4f, height, north + 0.4f));

        Assert.Equal(isHidden, new Sightline(hero, new Vector3(0, 16, -14)).IsCrossedBy(thing));
    }

    [Fact]
    public void AnArchHidesWhoStandsRightBelowIt()
    {
        var hero = new Bounds(new Vector3(-0.5f, 0, -0.4f), new Vector3(0.5f, 2, 0.4f));
        Assert.True(new Sightline(hero, new Vector3(0, 16, -14)).IsCrossedBy(new Bounds(new Vector3(-3.7f, -0.6f, -0.5f), new Vector3(3.6f, 3.9f, 0.5f))));
    }
}

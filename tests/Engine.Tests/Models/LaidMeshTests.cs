using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class LaidMeshTests
{
    /// <summary>Without following the ground, one end of a flat mesh would sink into the sand.</summary>
    [Fact]
    public void WhatLiesOnASlopeShowsAllOfItself()
    {
        var laid = LaidMesh.Make(Dashes(-1, 0, 1), Matrix4x4.Identity, new Slope());
        Assert.All(laid.Vertices.ToArray(), static dash => Assert.InRange(dash.Position.Y - Slope.Steepness * dash.Position.X, 0, 0.05f));
    }

    [Fact]
    public void ItDoesNotClimbTheBankBesideIt() => Assert.Equal(0, LaidMesh.Make(Dashes(3), Matrix4x4.Identity, new Slope()).Vertices[0].Position.Y);

    private static Mesh Dashes(params float[] places) => new("", Array.ConvertAll(places, static x => new MeshVertex { Position = new Vector3(x, 0, 0) }), []);

    /// <summary>A beach with a bank at its upper end.</summary>
    private sealed class Slope : ISolidGround
    {
        public const float Steepness = 0.1f;

        public Bounds Bounds => default;
        public bool IsLand(float x, float z) => true;
        public float HeightAt(float x, float z) => x < 2 ? Steepness * x : 0.5f;
        public float SurfaceAt(float x, float z) => HeightAt(x, z);
    }
}

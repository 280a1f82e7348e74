/*
 * Tests bodies that are not kinematic: they fall, bounce, come to rest, can be moved by code and
 * report what they hit. Each test sets up a Beach, drops a small box made by Chip into it and lets
 * the world run.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class LooseBodyTests : IDisposable
{
    private readonly Beach _beach = new();

    public void Dispose() => _beach.Dispose();

    [Theory]
    [InlineData("wall")]
    [InlineData("ground")]
    [InlineData("mesh")]
    public void DebrisFallsAndComesToRestOn(string what)
    {
        // All three floors have their top at y = 0, so the same numbers hold for each.
        if (what == "wall")
            _beach.Wall(new Vector3(0, -2, 0), new Vector3(40, 4, 40));
        else if (what == "ground")
            _beach.Place("ground", Vector3.Zero).AddComponent<Hill>(hill => hill.Slope = 0);
        else
            Flagstone();
        var chip = Chip(new Vector3(0, 2, 0));
        chip.Velocity = new Vector3(0.3f, 2, 0);
        chip.AngularVelocity = new Vector3(3, 5, 1);

        _beach.World.Run(0.3f);
        Assert.True(chip.Transform.Position.Y > 2);
        _beach.World.Run(4);
        // The chip's half sizes are 0.1, 0.1 and 0.2, so its centre rests at 0.1 when it lies
        // flat.
        Assert.InRange(chip.Transform.Position.Y, 0.05f, 0.2f);
        Assert.InRange(chip.Transform.Position.X, -1, 1);
        var rest = chip.Transform.Version;
        _beach.World.Run(1);
        // An unchanged version means that the resting body is no longer moved at all, not even by
        // tiny amounts.
        Assert.Equal(rest, chip.Transform.Version);
    }

    [Fact]
    public void WhatIsKinematicStaysAndCodeMayPutLooseBodiesAnywhere()
    {
        var chip = Chip(new Vector3(0, 2, 0));
        // Without gravity, the push further down is all that moves the chip, and its height must
        // stay at 5.
        chip.HasGravity = false;
        chip.IsKinematic = true;
        _beach.World.Run(0.5f);
        Assert.Equal(new Vector3(0, 2, 0), chip.Transform.Position);

        chip.IsKinematic = false;
        chip.Transform.Position = new Vector3(5, 5, 5);
        chip.Push(Vector3.UnitX);
        _beach.World.Run(1);
        Assert.InRange(chip.Transform.Position.X, 5.8f, 6.01f);
        Assert.Equal(5, chip.Transform.Position.Y, 0.001f);

        chip.SceneObject.SetActive(false);
        chip.SceneObject.SetActive(true);
        Assert.Equal(Vector3.Zero, chip.Velocity);
    }

    [Fact]
    public void AThrownThingHearsOnceWhatItHits()
    {
        _beach.Place("ground", Vector3.Zero).AddComponent<Hill>(hill => hill.Slope = 0);
        _beach.Wall(new Vector3(2, 1, 0), new Vector3(0.5f, 2, 4));
        var chip = Chip(new Vector3(0, 1, 0));
        var log = chip.SceneObject.AddComponent<TriggerLog>();
        chip.Velocity = new Vector3(8, 0, 0);
        // The wall's face is at 1.75 and the chip reaches 0.1 ahead of its centre, so at 8 metres
        // a second it hits after about 0.2 seconds, still well above the ground.
        _beach.World.Run(0.3f);
        Assert.Equal("!wall", log.Take());
        _beach.World.Run(3);
        Assert.Contains("!ground", log.Lines);
        // Bounces may report again, but lasting contact must not: 3 seconds hold far more than six
        // steps.
        Assert.InRange(log.Lines.Count, 1, 6);
    }

    private RigidBody Chip(Vector3 place)
    {
        var chip = _beach.Place("chip", place, "PlayerTrigger");
        chip.AddComponent<BoxCollider>(box => box.Size = new Vector3(0.2f, 0.2f, 0.4f));
        return chip.AddComponent<RigidBody>(body => body.IsKinematic = false);
    }

    private void Flagstone()
    {
        var stone = _beach.Place("stone", new Vector3(0, -2, 0));
        stone.Transform.LocalScale = new Vector3(10, 1, 10);
        // Shape reaches 2 metres up from its centre, which lies at -2, so its top is at 0.
        stone.AddComponent<RayTests.Shape>();
        stone.AddComponent<MeshCollider>();
    }
}

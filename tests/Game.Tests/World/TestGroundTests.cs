using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class TestGroundTests : IDisposable
{
    private readonly PlayedLevel _level = new("TestGround");

    public TestGroundTests() => _level.WakeUp();

    [Theory]
    [InlineData(Key.Right, 1, 0)]
    [InlineData(Key.S, 0, -1)]
    public void KeysWalkTheHero(Key key, int x, int z)
    {
        var start = _level.Hero.Position;
        _level.Walk(key, 0.6f);
        var way = _level.Hero.Position - start;
        Assert.InRange(way.X * x + way.Z * z, 2, 4);
    }

    [Fact]
    public void AFingerPullsTheHeroAlong()
    {
        var start = _level.Hero.Position;
        var finger = new Vector2(200, 300);
        _level.World.Input.PressPointer(1, finger);
        _level.World.Tick();
        _level.World.Input.MovePointer(1, finger + new Vector2(-200, 0));
        _level.Run(0.5f);
        Assert.InRange(start.X - _level.Hero.Position.X, 1.5f, 2.6f);
    }

    public void Dispose() => _level.Dispose();
}

using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class TestGroundTests : IDisposable
{
    private readonly World _world;
    private readonly Transform _hero;

    public TestGroundTests()
    {
        var content = new ContentLibrary(typeof(TestHero).Assembly);
        content.AddFolder(new Platform().ContentFolder);
        _world = new World(content) { ThrowsErrors = true };
        _world.LoadScene("TestGround");
        _world.Tick();
        _hero = _world.Find<TestHero>()!.Transform;
    }

    [Theory]
    [InlineData(Key.Right, 1, 0)]
    [InlineData(Key.S, 0, -1)]
    public void KeysWalkTheHeroAndHisStepsAreHeard(Key key, int x, int z)
    {
        var start = _hero.Position;
        _world.Input.Hold(key);
        Assert.True(_world.RunUntil(() => _world.Audio.Voices.Any(voice => voice.Clip.Name is "StepGrass" or "StepSand"), 0.5f));
        _world.Run(0.5f);
        var way = _hero.Position - start;
        Assert.InRange(way.X * x + way.Z * z, 2, 5);

        _world.Input.Release(key);
        _world.Run(0.5f);
        var rest = _hero.Position;
        _world.Run(0.2f);
        Assert.Equal(rest, _hero.Position);
    }

    [Fact]
    public void AFingerPullsTheHeroAlong()
    {
        var start = _hero.Position;
        var finger = new Vector2(200, 300);
        _world.Input.PressPointer(1, finger);
        _world.Tick();
        _world.Input.MovePointer(1, finger + new Vector2(-200, 0));
        _world.Run(0.5f);
        Assert.InRange(start.X - _hero.Position.X, 1.5f, 2.6f);

        _world.Input.ReleasePointer(1, finger);
        _world.Run(0.3f);
        Assert.Equal(Vector2.Zero, _world.Find<TestStick>()!.Direction);
    }

    public void Dispose() => _world.Dispose();
}

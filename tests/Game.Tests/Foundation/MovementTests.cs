using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class MovementTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };
    private readonly Group _sign;

    public MovementTests()
    {
        var canvas = _world.CreateObject("Canvas").AddComponent<Canvas>();
        _sign = _world.CreateObject("Sign", canvas.Transform).AddComponent<Group>();
        _sign.Transform.LocalPosition = new Vector3(10, 20, 0);
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void SignsSlideInAndOutWhileTheGameIsPaused()
    {
        _world.Clock.Pause(this);
        _sign.DOShow(new Vector3(0, -50, 0), 0.5f);
        Assert.Equal((new Vector3(10, -30, 0), 0), (_sign.Transform.LocalPosition, _sign.Alpha));
        _world.Run(0.6f);
        Assert.Equal((new Vector3(10, 20, 0), 1), (_sign.Transform.LocalPosition, _sign.Alpha));

        _sign.DOHide(new Vector3(0, -50, 0), 0.5f);
        _world.Run(0.25f);
        Assert.Equal(-5, _sign.Transform.LocalPosition.Y, 1f);
        _world.Run(0.35f);
        Assert.Equal((new Vector3(10, 20, 0), 0), (_sign.Transform.LocalPosition, _sign.Alpha));
    }

    [Fact]
    public void APopUpIsStoppedByItsOwnNameAlone()
    {
        var (alpha, bounce) = _sign.DOShowBounce(0.3f);
        Assert.Equal(new Vector3(0.1f), _sign.Transform.LocalScale);
        _world.Tweens.Kill(_sign.Transform);
        Assert.True(alpha.IsRunning && bounce.IsRunning);
        _world.Tweens.Kill(_sign);
        Assert.False(alpha.IsRunning || bounce.IsRunning);

        var kept = _sign.DOHideBounce(1).Alpha;
        Assert.True(TweenExtensions.TryKill(ref kept));
        Assert.False(TweenExtensions.TryKill(ref kept));
    }

    [Fact]
    public void SwingingGrowsAndEndsAtRest()
    {
        var box = _world.CreateObject("Chest").Transform;
        var swinging = box.DOShakeLoops(20, 0.1f, 0.1f, loops: 2);
        var most = 0f;
        while (swinging.IsRunning)
        {
            _world.Tick();
            most = MathF.Max(most, MathF.Abs(Vectors.Degrees(box.Rotation).Z));
        }
        Assert.InRange(most, 9, 10.1f);
        Assert.Equal(0, Vectors.Degrees(box.Rotation).Z, 0.01f);
    }

    [Fact]
    public void AFlightBendsAndArrives()
    {
        var coin = _world.CreateObject("Coin").Transform;
        coin.DOFlyTo(new Vector3(10, 0, 4), 1, arcDirection: 1, arcFlexion: 2);
        _world.Run(0.3f);
        Assert.True(coin.Position.Y > 1, $"{coin.Position}");
        _world.Run(0.8f);
        Assert.Equal(new Vector3(10, 0, 4), coin.Position);
    }

    [Fact]
    public void TurningGoesOnAfterItsObjectWasOff()
    {
        var rotator = _world.CreateObject("Fan").AddComponent<Rotator3D>();
        rotator.StartRotation();
        _world.Run(1);
        Assert.Equal(45, Vectors.Degrees(rotator.Transform.Rotation).Y, 1f);
        rotator.SceneObject.SetActive(false);
        rotator.SceneObject.SetActive(true);
        rotator.StartRotation();
        _world.Run(1);
        Assert.Equal(90, Vectors.Degrees(rotator.Transform.Rotation).Y, 2f);

        rotator.SceneObject.SetActive(false);
        rotator.StopRotation(resetToDefault: true);
        Assert.Equal(Quaternion.Identity, rotator.Transform.Rotation);
    }

    [Fact]
    public void AFallingStoneCanBeHeldForAMoment()
    {
        var stone = _world.CreateObject("Stone").AddComponent<BoxCollider>().SceneObject.AddComponent<RigidBody>(body => body.IsKinematic = false);
        _world.Run(1);
        stone.AngularVelocity = Vector3.One;
        var fallen = stone.Velocity.Y;
        stone.ResetAllForces();
        Assert.Equal(fallen, stone.Velocity.Y);
        stone.ResetAllForcesAndMovement();
        Assert.Equal((Vector3.Zero, Vector3.Zero), (stone.Velocity, stone.AngularVelocity));
        _world.Run(0.5f);
        Assert.True(stone.Velocity.Y < 0);
    }

    [Fact]
    public void ADriftingSignStaysNearItsPlace()
    {
        _sign.SceneObject.AddComponent<UiFloater>();
        var moved = 0f;
        for (var i = 0; i < 1200; i++)
        {
            _world.Tick();
            var way = _sign.Transform.LocalPosition - new Vector3(10, 20, 0);
            moved = MathF.Max(moved, way.Length());
        }
        Assert.InRange(moved, 3, 10);
    }
}

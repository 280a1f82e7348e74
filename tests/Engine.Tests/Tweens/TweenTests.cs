using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };
    private readonly List<string> _notes = [];
    private float _value;

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(Ease.Linear, 0.5f)]
    [InlineData(Ease.OutQuad, 0.75f)]
    [InlineData(Ease.InCubic, 0.125f)]
    [InlineData(Ease.InOutBack, 0.5f)]
    public void AValueReachesItsEndOnTheChosenWay(Ease ease, float halfway)
    {
        var tween = Rise(1).SetEase(ease).OnCompleted(() => _notes.Add("done"));
        _world.Run(0.5f);
        Assert.Equal(halfway, _value, 3);
        _world.Run(0.5f);
        Assert.Equal((1f, false, "done"), (_value, tween.IsRunning, Assert.Single(_notes)));
    }

    [Fact]
    public void StartValuesAreReadAfterTheDelay()
    {
        Rise(1).SetEase(Ease.Linear).SetDelay(1);
        _world.Run(0.9f);
        _value = 0.5f;
        _world.Run(0.6f);
        Assert.Equal(0.75f, _value, 2);
    }

    [Fact]
    public void APausedGameHoldsScaledTweensButDoesWhatTakesNoTime()
    {
        _world.Clock.Pause(this);
        Rise(1);
        _world.Tweens.Sequence().AppendInterval(0).AppendCallback(() => _notes.Add("at once"));
        var unscaled = 0f;
        _world.Tweens.To(() => unscaled, v => unscaled = v, 1, 1).SetUnscaled();
        _world.Run(1);
        Assert.Equal((0f, 1f), (_value, unscaled));
        Assert.Equal("at once", Assert.Single(_notes));
    }

    [Fact]
    public void ASequenceRunsItsPartsInOrderAndRepeatsAsAWhole()
    {
        var side = 0f;
        _world.Tweens.Sequence()
            .Append(Rise(0.5f).SetEase(Ease.Linear))
            .AppendCallback(() => _notes.Add($"{_value:0} {side:0}"))
            .AppendInterval(0.25f)
            .Append(_world.Tweens.To(() => side, v => side = v, 1, 0.25f))
            .SetLoops(2)
            .OnCompleted(() => _notes.Add("end"));
        _world.Run(1.25f);
        Assert.Equal((0.5f, 0f), (MathF.Round(_value, 2), side));
        _world.Run(1);
        Assert.Equal(["1 0", "1 0", "end"], _notes);
        Assert.Equal((1f, 1f), (_value, side));
    }

    [Fact]
    public void AKilledTweenStaysOrJumpsToItsEnd()
    {
        Rise(1).SetId("a").OnCompleted(() => _notes.Add("a"));
        _world.Run(0.5f);
        Assert.Equal(1, _world.Tweens.Kill("a"));
        _world.Run(1);
        Assert.Equal(0.75f, _value, 3);

        _world.Tweens.Sequence().Append(Rise(1)).AppendCallback(() => _notes.Add("inside")).SetId("b").OnCompleted(() => _notes.Add("b"));
        _world.Run(0.1f);
        _world.Tweens.Kill("b", complete: true);
        Assert.Equal(1, _value);
        Assert.Equal(["inside", "b"], _notes);
    }

    [Fact]
    public void ACallbackMayEndItsOwnTweenOrTakeAnotherIntoASequence()
    {
        var endless = Rise(1).SetLoops(-1).SetId("a").OnUpdated(() => _world.Tweens.Kill("a", complete: true)).OnCompleted(() => _notes.Add("a"));
        var (side, early) = (0f, Rise(9));
        _world.Tweens.To(() => side, value => side = value, 1, 1).OnStarted(() => _world.Tweens.Sequence().AppendInterval(5).Append(early));
        _world.Run(1);
        Assert.Equal((1f, 1f, "a", false), (_value, side, Assert.Single(_notes), endless.IsRunning));
    }

    [Fact]
    public void ASequenceGoesOnWithoutAPartWhoseTargetIsGone()
    {
        var gone = _world.CreateObject("gone").Transform;
        _world.Tweens.Sequence().Append(gone.LocalMoveTo(Vector3.One, 0.5f).OnCompleted(() => _notes.Add("never"))).AppendCallback(() => _notes.Add("on"));
        _world.Destroy(gone.SceneObject);
        _world.Tick();
        var last = gone.LocalPosition;
        _world.Run(1);
        Assert.Equal((last, "on"), (gone.LocalPosition, Assert.Single(_notes)));
    }

    [Fact]
    public void TweensFollowTheirTarget()
    {
        var place = _world.CreateObject("place").Transform;
        place.PathTo([new(0, 0, 4), new(4, 0, 4)], 1).SetEase(Ease.Linear);
        _world.Run(0.5f);
        Assert.True(Vector3.Distance(place.Position, new(0, 0, 4)) < 0.5f);
        place.TurnTo(new(0, 350, 0), 1);
        _world.Run(0.5f);
        Assert.InRange(Vectors.Degrees(place.Rotation).Y, -10, 0);

        place.SceneObject.SetActive(false);
        place.LocalMoveTo(new(0, 9, 0), 0.2f).OnCompleted(() => _notes.Add("inactive"));
        _world.Run(0.3f);
        place.LocalMoveTo(Vector3.Zero, 1).OnCompleted(() => _notes.Add("never"));
        _world.Destroy(place.SceneObject);
        _world.Run(2);
        Assert.Equal("inactive", Assert.Single(_notes));
    }

    private Tween Rise(float seconds) => _world.Tweens.To(() => _value, value => _value = value, 1, seconds);
}

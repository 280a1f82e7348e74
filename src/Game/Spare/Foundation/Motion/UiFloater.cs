using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets an object drift a little around its place.</summary>
public sealed class UiFloater : Component
{
    [Authored] private float _radius = 7;
    [Authored] private float _time = 2;             // seconds of one drift

    private Vector3 _home;
    private Vector2 _goal;
    private Routine? _delayed;

    protected override void OnCreated() => _home = Transform.LocalPosition;

    protected override void OnEnabled()
    {
        DriftAcross();
        // The drift up and down starts later, so that the way is not a straight line.
        _delayed = this.Delayed(DriftUpright, _time * 0.2f);
    }

    protected override void OnDisabled()
    {
        World.Tweens.Kill(Transform);
        this.TryKillRoutine(ref _delayed);
    }

    private void DriftAcross()
    {
        var (sin, cos) = MathF.SinCos(World.Random.Range(0, MathF.Tau));
        _goal = new Vector2(cos, sin) * _radius;
        Drift(() => Transform.LocalPosition.X, x => Transform.LocalPosition = Transform.LocalPosition with { X = x }, _home.X + _goal.X, DriftAcross);
    }

    private void DriftUpright() =>
        Drift(() => Transform.LocalPosition.Y, y => Transform.LocalPosition = Transform.LocalPosition with { Y = y }, _home.Y + _goal.Y, DriftUpright);

    private void Drift(Func<float> get, Action<float> set, float end, Action next) =>
        World.Tweens.To(get, set, end, _time).SetEase(Ease.InOutSine).SetTarget(Transform).OnCompleted(next);
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sails in a wide round over the shore, leaning into the turn and riding up and down on the wind.</summary>
public sealed class TestGull : Component
{
    private const float Lean = 18;              // degrees

    [Authored] private Vector3 _middle;
    [Authored] private float _radius = 9;
    [Authored] private float _roundTime = 14;   // seconds; below 0 the other way round
    [Authored] private float _lift = 0.6f;      // metres

    protected override void OnEnabled() => GetComponent<Animator>()!.Play("Glide");

    protected override void OnUpdate()
    {
        var turn = MathF.Tau * (float)(World.Clock.Time / _roundTime % 1);
        var (sin, cos) = MathF.SinCos(turn);
        Transform.LocalPosition = _middle + new Vector3(sin * _radius, MathF.Sin(turn * 3) * _lift, cos * _radius);
        var side = MathF.Sign(_roundTime);
        Transform.LocalRotation = Vectors.Turn(0, float.RadiansToDegrees(turn) + 90 * side, -Lean * side);
    }
}

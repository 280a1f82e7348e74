using System.Numerics;

namespace Tidemark.Game;

/// <summary>Gives weight to the body of a character, which turns softly and leans into curves.</summary>
public sealed class BodySway : Component
{
    [Authored] private float _turnTime = 0.06f;         // seconds that the body needs to follow most of its owner's turn
    [Authored] private float _swayTime = 0.09f;
    [Authored] private float _curveLean = 14;           // degrees, at most
    [Authored] private float _startLean = 9;
    [Authored] private float _curveShare = 0.03f;       // degrees of lean for each degree that the body turns in a second
    [Authored] private float _startShare = 0.45f;       // degrees of lean for an acceleration of one metre a second squared

    private float _heading;
    private float _speed;
    private Vector2 _lean;                              // forward and to the left
    private Vector3 _place;
    private float _sunk;

    /// <summary>Degrees by which the body is turned aside while its owner stands idle.</summary>
    public float Aside { get; set; }

    /// <summary>Metres that the body stands below the ground on which its owner walks, as in a river.</summary>
    public float Depth { get; set; }

    protected override void OnEnabled()
    {
        (_heading, _speed, _lean, _place) = (Wanted, 0, Vector2.Zero, Transform.Position);
        Show();
    }

    protected override void OnLateUpdate()
    {
        var seconds = World.Clock.DeltaTime;
        if (seconds <= 0)
            return;
        var turn = Numbers.DeltaAngle(_heading, Wanted) * Share(_turnTime, seconds);
        _heading += turn;
        var speed = float.Lerp(_speed, Vector3.Distance(Transform.Position with { Y = 0 }, _place with { Y = 0 }) / seconds, Share(_swayTime, seconds));
        var push = (speed - _speed) / seconds;
        (_speed, _place) = (speed, Transform.Position);
        // A body that turns on the spot does not lean.
        var curve = turn / seconds * _curveShare * Math.Min(1, speed / 3);
        var wanted = new Vector2(Math.Clamp(push * _startShare, -_startLean, _startLean), Math.Clamp(-curve, -_curveLean, _curveLean));
        _lean = Vector2.Lerp(_lean, wanted, Share(_swayTime, seconds));
        var sinking = (Depth - _sunk) * Share(_swayTime, seconds);
        _sunk += sinking;
        Transform.LocalPosition -= sinking * Vector3.UnitY;
        Show();
    }

    private float Wanted => Vectors.Degrees(Transform.Parent!.Rotation).Y + Aside;

    private static float Share(float time, float seconds) => 1 - MathF.Exp(-seconds / time);

    private void Show() => Transform.Rotation = Vectors.Turn(0, _heading, 0) * Vectors.Turn(_lean.X, 0, _lean.Y);
}

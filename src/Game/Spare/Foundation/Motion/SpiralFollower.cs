using System.Numerics;

namespace Tidemark.Game;

/// <summary>Circles around another object, on a ring that changes its width and height.</summary>
public sealed class SpiralFollower : Component
{
    private static readonly Curve Level = new((0, 1, 0), (1, 1, 0));
    private static readonly Curve EaseInOut = new((0, 0, 0), (1, 1, 0));

    [Authored(IsMain = true)] private Transform? _target;
    [Authored] private float _timeScale = 1;
    [Authored] private float _radius = 1;
    [Authored] private float _circlingSpeed = 1;            // radians a second
    [Authored] private float _radiusCurvingSpeed = 1;
    [Authored] private Curve _radiusCurve = Level;
    [Authored] private Vector2 _height = new(0, 1);
    [Authored] private float _heightSpeed = 1;
    [Authored] private Curve _heightCurve = EaseInOut;
    [Authored] private float _followingEase = 0.01f;

    private Vector3 _position;
    private float _angle;
    private float _currentRadius;
    private float _currentHeight;
    private int _direction;

    protected override void OnStarted()
    {
        _angle = Foundation.Random.Range01() * MathF.Tau;
        _currentRadius = Foundation.Random.Range01();
        _currentHeight = Foundation.Random.Range01();
        _direction = Foundation.Random.FlipCoin() ? 1 : -1;
        _position = Transform.Position;
    }

    protected override void OnUpdate()
    {
        if (!_target.IsAlive())
            return;
        var time = World.Clock.DeltaTime * _timeScale;
        _angle = (_angle + time * _circlingSpeed) % MathF.Tau;
        _currentRadius = (_currentRadius + time * _radiusCurvingSpeed) % 1;
        MoveHeight(time * _heightSpeed);

        var radius = _radius * _radiusCurve.At(_currentRadius);
        var height = _heightCurve.At(_currentHeight).Map(0, 1, _height.X, _height.Y);
        var (sin, cos) = MathF.SinCos(_angle);
        var wanted = _target.Position + new Vector3(radius * sin, height, radius * cos);
        Transform.Forward = _position - wanted;
        _position = Vector3.Lerp(_position, wanted, _followingEase.Clamp01());
        Transform.Position = _position;
    }

    /// <summary>Moves the ring up and down between its ends.</summary>
    private void MoveHeight(float way)
    {
        _currentHeight += way * _direction;
        if (_currentHeight is >= 0 and <= 1)
            return;
        _currentHeight = _currentHeight.Clamp01();
        _direction = _currentHeight > 0 ? -1 : 1;
    }
}

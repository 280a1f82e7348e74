using System.Numerics;

namespace Tidemark.Game;

// How the boat moves.
public sealed partial class PlayerBoat
{
    private const float LeastSpeed = 0.01f;                     // metres a second
    private const float VibrationTime = 60;                     // seconds
    private const float VibrationStrength = 0.03f;

    [Authored] private Transform _meshRoot = null!;             // tips forward and back
    [Authored] private Transform _mesh = null!;                 // leans to the sides
    [Authored] private float _rollFactor = 5;                   // degrees that the boat leans over for each degree that it turns in a physics step
    [Authored] private float _waveRollFactor = 5;               // degrees that the waves tip the boat
    [Authored] private float _rollAcceleration = 2;             // how fast the boat leans over in a turn; at 2 it takes about a second

    private Vector3 _moveDirection;                             // where the player steers; its length is the share of the full speed
    private Vector3 _lastMoveDirection;
    private float _currentSpeed;
    private float _roll;
    private bool _isHapticActive;

    protected override void OnPhysicsStep()
    {
        if (!_agent.IsOnMesh || _agent.IsStopped)
            return;
        var change = _agent.Acceleration * Clock.Step;
        _currentSpeed = _moveDirection == Vector3.Zero
            ? MathF.Max(_currentSpeed - change, 0)
            : MathF.Min(_currentSpeed + change, _agent.Speed * _moveDirection.Length());
        var before = Transform.Forward;
        if (_currentSpeed > LeastSpeed)
        {
            TurnTo(_lastMoveDirection);
            _agent.Move(Transform.Forward * _currentSpeed * Clock.Step);
        }
        Vibrate(_currentSpeed > LeastSpeed);
        Sway(Numbers.DeltaAngle(HeadingOf(Transform.Forward), HeadingOf(before)));
    }

    private static float HeadingOf(Vector3 forward) => float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z));

    private void OnDirectionUpdated(Vector2 tilt)
    {
        // A player may board with a key still held down. Letting go of it does not count as steering.
        _hasSteered |= tilt != Vector2.Zero;
        if (GameplayCamera.Instance?.Camera is not { } camera)
            return;
        // The camera looks down, but the boat stays on the water.
        var ahead = Vectors.Direction(camera.Transform.Forward with { Y = 0 });
        _moveDirection = new Vector3(ahead.Z, 0, -ahead.X) * tilt.X + ahead * tilt.Y;
        if (_moveDirection != Vector3.Zero)
            _lastMoveDirection = Vectors.Direction(_moveDirection);
    }

    private void TurnTo(Vector3 direction)
    {
        if (direction == Vector3.Zero)
            return;
        var (heading, most) = (HeadingOf(Transform.Forward), _agent.AngularSpeed * Clock.Step);
        Transform.Rotation = Vectors.Turn(0, heading + Math.Clamp(Numbers.DeltaAngle(heading, HeadingOf(direction)), -most, most), 0);
    }

    /// <param name="turn">Degrees that the boat has turned in this physics step, positive to the left.</param>
    private void Sway(float turn)
    {
        _roll = float.Lerp(_roll, turn * _rollFactor, Clock.Step * _rollAcceleration);
        var (sine, cosine) = Math.SinCos(World.Clock.LevelTime);
        _meshRoot.LocalRotation = Vectors.Turn((float)cosine * _waveRollFactor, 0, 0);
        _mesh.LocalRotation = Vectors.Turn(0, 0, _roll + (float)sine * _waveRollFactor);
    }

    private void Vibrate(bool value)
    {
        if (_isHapticActive == value)
            return;
        _isHapticActive = value;
        var haptics = ServiceNullableSingleton<IHapticService>.Instance;
        if (value)
            haptics?.StartContinuousFeedback(VibrationStrength, 0, VibrationTime);
        else
            haptics?.StopContinuousFeedback();
    }
}

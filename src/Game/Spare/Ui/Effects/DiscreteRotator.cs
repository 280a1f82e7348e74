namespace Tidemark.Game;

/// <summary>Turns a widget in steps, like the hand of a clock.</summary>
public sealed class DiscreteRotator : Component
{
    [Authored(IsMain = true)] private float _angularSpeed = 60;  // degrees a second
    [Authored] private float _discreteAngle = 10;                // degrees of a step

    private float _time;
    private float _phase;

    protected override void OnEnabled()
    {
        _time = 0;
        _phase = Vectors.Degrees(Transform.LocalRotation).Z;
    }

    protected override void OnUpdate()
    {
        if (_angularSpeed == 0)
            return;
        var round = 360 / _angularSpeed;
        if (_time >= round)
            _time %= round;
        Transform.LocalRotation = Vectors.Turn(0, 0, _phase + _discreteAngle * MathF.Floor(_angularSpeed * _time / MathF.Abs(_discreteAngle)));
        _time += World.Clock.UnscaledDeltaTime;
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a figure run in a circle, moved by its <see cref="CharacterMotor"/> alone.</summary>
public sealed class MotorRound : Component
{
    private static readonly int Direct = Animator.Id("Direct");

    [Authored(IsMain = true)] private CharacterMotor _motor = null!;
    [Authored] private float _speed = 2;            // metres a second
    [Authored] private float _turn = 60;            // degrees a second

    protected override void OnPhysicsStep()
    {
        var ahead = Vector3.Transform(Transform.Forward, Vectors.Turn(0, _turn * Clock.Step, 0));
        _motor.Rotate(ahead);
        _motor.Move(ahead * _speed * Clock.Step);
        GetComponentInChildren<Animator>()?.SetFloat(Direct, 0.6f);
    }
}

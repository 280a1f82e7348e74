using System.Numerics;

namespace Tidemark.Game;

/// <summary>Moves a character without looking for a way around obstacles.</summary>
public sealed class CharacterMotor : Component
{
    [Authored(IsMain = true)] private RigidBody _rigidbody = null!;

    public void Move(Vector3 offset) => _rigidbody.Transform.Position += offset;

    /// <param name="direction">Zero changes nothing.</param>
    public void Rotate(Vector3 direction) => _rigidbody.Transform.LookAlong(direction, Vector3.UnitY);
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>A trap that turns for ever.</summary>
public sealed class DungeonTrapRotator : Component
{
    [Authored] private Vector3 _localAxis = Vector3.UnitY;
    [Authored] private float _speed = 1;            // degrees a second

    protected override void OnUpdate() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vectors.Direction(_localAxis), float.DegreesToRadians(_speed * World.Clock.DeltaTime));
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the object float up and down around its place.</summary>
public sealed class ObjectLevitation : Component
{
    [Authored] private float _amplitude = 1;
    [Authored] private float _speed = 1;        // radians a second

    private Vector3 _initialPosition;

    protected override void OnCreated() => _initialPosition = Transform.LocalPosition;

    protected override void OnUpdate() =>
        Transform.LocalPosition = _initialPosition + Vector3.UnitY * (_amplitude * (float)Math.Sin(World.Clock.LevelTime * _speed));
}

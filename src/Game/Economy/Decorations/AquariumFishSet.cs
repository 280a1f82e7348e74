using System.Numerics;

namespace Tidemark.Game;

/// <summary>Fish that swirl in their tank and look where they swim.</summary>
public sealed class AquariumFishSet : Component
{
    private const float LeastWay = 0.01f;           // metres
    private const float TurnPace = 5;

    [Authored] private float _speed = 360;          // degrees a second
    [Authored(IsMain = true)] private List<Transform> _fishes = [];

    private Vector3[] _positions = [];

    protected override void OnEnabled() => _positions = [.. _fishes.Select(fish => fish.Position)];

    protected override void OnUpdate()
    {
        for (var i = 0; i < _positions.Length; i++)
        {
            if (Vector3.Distance(_fishes[i].Position, _positions[i]) > LeastWay)
                _positions[i] = _fishes[i].Position;
        }
        var angle = _speed * World.Clock.DeltaTime;
        Transform.LocalRotation = Transform.LocalRotation * Vectors.Turn(angle, angle, angle) * Vectors.Turn(0, angle / 2, 0);
    }

    protected override void OnLateUpdate()
    {
        var share = Math.Clamp(TurnPace * World.Clock.DeltaTime, 0, 1);
        for (var i = 0; i < _positions.Length; i++)
        {
            var way = Vectors.Direction(_fishes[i].Position - _positions[i]);
            if (way != Vector3.Zero && Vectors.TryLook(Vector3.Lerp(_fishes[i].Forward, way, share), Vector3.UnitY, out var ahead))
                _fishes[i].Rotation = ahead;
        }
    }
}

using System.Numerics;

namespace Tidemark.Benchmarks;

/// <summary>Moves in every tick.</summary>
public sealed class Circler : Component
{
    private float _angle;

    protected override void OnUpdate()
    {
        _angle += World.Clock.DeltaTime;
        Transform.LocalPosition = new Vector3(MathF.Cos(_angle), 0, MathF.Sin(_angle));
    }
}

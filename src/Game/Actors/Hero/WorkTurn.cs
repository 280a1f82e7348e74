using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns a character softly to what he strikes, so that he never works with his back to it.</summary>
public sealed class WorkTurn : Component
{
    private const float TurnTime = 0.07f;           // seconds for most of a turn

    [Authored(IsMain = true)] private ResourceCollector _collector = null!;

    protected override void OnUpdate()
    {
        // A character who walks looks where he goes.
        if (!_collector.StandingOnPlace || !_collector.Struck.IsAlive() || _collector.Struck.Health <= 0 || !_collector.Struck.IsInReach(_collector))
            return;
        var way = (_collector.Struck.Transform.Position - Transform.Position) with { Y = 0 };
        if (Vectors.TryLook(way, Vector3.UnitY, out var wanted))
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, wanted, 1 - MathF.Exp(-World.Clock.DeltaTime / TurnTime));
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>A barrel or a vase in a cave, which breaks like a foe.</summary>
public sealed class EnemyResourceEmitter : AIEntity<EnemyResourceEmitter, EnemyResourceEmitterType>
{
    /// <summary>A scroll lies in it, whatever else chance would give.</summary>
    public bool DropScroll { get; set; }

    public override Vector3 GetTargetPoint(Transform source) => Transform.Position;
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sets the object upright and facing north whenever it is switched on, however its parent is turned.</summary>
public sealed class ObjectAligner : Component
{
    protected override void OnEnabled() => Transform.Forward = Vector3.UnitZ;
}

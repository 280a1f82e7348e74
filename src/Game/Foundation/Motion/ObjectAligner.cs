using System.Numerics;

namespace Tidemark.Game;

/// <summary>Stands straight in the world whenever it comes on, however its parent is turned.</summary>
public sealed class ObjectAligner : Component
{
    protected override void OnEnabled() => Transform.Forward = Vector3.UnitZ;
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns the object upright and to the north when it is switched on.</summary>
public sealed class ObjectAligner : Component
{
    protected override void OnEnabled() => Transform.Forward = Vector3.UnitZ;
}

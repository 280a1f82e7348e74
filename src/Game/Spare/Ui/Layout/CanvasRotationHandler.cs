using System.Numerics;

namespace Tidemark.Game;

/// <summary>Stands upright in the world, however its parent is turned.</summary>
public sealed class CanvasRotationHandler : Component
{
    protected override void OnEnabled() => Transform.Rotation = Quaternion.Identity;
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Undoes the rotation of its object when it is switched on.</summary>
public sealed class CanvasRotationHandler : Component
{
    protected override void OnEnabled() => Transform.Rotation = Quaternion.Identity;
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns its object upright in the world when it is switched on, however the parent is turned then.</summary>
public sealed class CanvasRotationHandler : Component
{
    protected override void OnEnabled() => Transform.Rotation = Quaternion.Identity;
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Undoes every turn of its object in the world when it is switched on, also those of its parents.</summary>
public sealed class CanvasRotationHandler : Component
{
    protected override void OnEnabled() => Transform.Rotation = Quaternion.Identity;
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Red ground on which a blow is about to fall. The hero does not step there by himself to reach a foe.</summary>
public sealed class WarnedGround : Component
{
    private const float BodyWidth = 0.4f;                   // metres from the middle of a body to its side

    [Authored(IsMain = true)] private Renderer _shape = null!;

    /// <summary>Whether somebody at this place might touch the red ground.</summary>
    public bool Covers(Vector3 place)
    {
        var (least, most) = (_shape.Bounds.Min, _shape.Bounds.Max);
        return _shape.Enabled && place.X > least.X - BodyWidth && place.X < most.X + BodyWidth && place.Z > least.Z - BodyWidth && place.Z < most.Z + BodyWidth;
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>Red ground on which a blow is about to fall, for whoever walks by himself.</summary>
public sealed class WarnedGround : Component
{
    private const float BodyWidth = 0.4f;                   // metres from his middle

    [Authored(IsMain = true)] private Renderer _shape = null!;

    /// <summary>Whether somebody there would touch it, or nearly so.</summary>
    public bool Covers(Vector3 place)
    {
        var (least, most) = (_shape.Bounds.Min, _shape.Bounds.Max);
        return _shape.Enabled && place.X > least.X - BodyWidth && place.X < most.X + BodyWidth && place.Z > least.Z - BodyWidth && place.Z < most.Z + BodyWidth;
    }
}

namespace Tidemark.Engine;

/// <summary>A cylinder or cone with an optional chamfer on both rims.</summary>
public sealed class CylinderSolid : Solid
{
    /// <summary>One radius, or one for the bottom and one for the top.</summary>
    [field: Authored(IsMain = true)] public List<float> Radius { get; private set; } = [0.5f];
    [field: Authored] public float Height { get; private set; } = 1;
    [field: Authored] public int Sides { get; private set; } = 8;
    [field: Authored] public float Bevel { get; private set; }

    internal override SolidShape Build(Random random)
    {
        float bottom = Radius.FirstOrDefault(), top = Radius.LastOrDefault();
        return LatheSolid.Turn(Bevel > 0
            ? [new(MathF.Max(0, bottom - Bevel), 0), new(bottom, Bevel), new(top, Height - Bevel), new(MathF.Max(0, top - Bevel), Height)]
            : [new(bottom, 0), new(top, Height)], Sides);
    }
}

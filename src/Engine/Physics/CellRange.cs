namespace Tidemark.Engine;

/// <summary>A rectangle of cells in the <see cref="ColliderMap"/>. The maxima are included.</summary>
internal readonly record struct CellRange(int MinX, int MinZ, int MaxX, int MaxZ)
{
    public static readonly CellRange None = new(0, 0, -1, -1);

    public long Count => ((long)MaxX - MinX + 1) * ((long)MaxZ - MinZ + 1);

    public static CellRange Of(in Bounds bounds, float side) => new(
        Index(bounds.Min.X, side), Index(bounds.Min.Z, side), Index(bounds.Max.X, side), Index(bounds.Max.Z, side));

    private static int Index(float value, float side) => (int)Math.Clamp(MathF.Floor(value / side), -1e6f, 1e6f);
}

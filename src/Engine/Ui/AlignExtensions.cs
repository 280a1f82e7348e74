using System.Numerics;

namespace Tidemark.Engine;

public static class AlignExtensions
{
    /// <summary>From 0 to 1 on both axes, counted from the lower left corner.</summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}

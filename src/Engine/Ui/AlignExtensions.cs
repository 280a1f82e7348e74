using System.Numerics;

namespace Tidemark.Engine;

public static class AlignExtensions
{
    /// <summary>The place as parts of width and height, from the lower left corner.</summary>
    public static Vector2 ToFraction(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}

using System.Numerics;

namespace Tidemark.Game;

public static class RectExtensions
{
    public static Rect ScaleSizeBy(this Rect rect, float scale) => rect.ScaleSizeBy(scale, rect.Center);
    public static Rect ScaleSizeBy(this Rect rect, float scale, Vector2 pivot) => new(pivot + (rect.Min - pivot) * scale, pivot + (rect.Max - pivot) * scale);
}

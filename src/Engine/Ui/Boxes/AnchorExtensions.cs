using System.Numerics;

namespace Tidemark.Engine;

internal static class AnchorExtensions
{
    /// <summary>The part of the parent that the anchor names, from 0 to 1 on both axes.</summary>
    public static Rect ToRect(this Anchor anchor)
    {
        var (left, right) = anchor switch
        {
            Anchor.Left or Anchor.TopLeft or Anchor.BottomLeft or Anchor.LeftEdge => (0f, 0f),
            Anchor.Right or Anchor.TopRight or Anchor.BottomRight or Anchor.RightEdge => (1f, 1f),
            Anchor.Stretch or Anchor.TopEdge or Anchor.BottomEdge or Anchor.Across => (0f, 1f),
            _ => (0.5f, 0.5f),
        };
        var (bottom, top) = anchor switch
        {
            Anchor.Bottom or Anchor.BottomLeft or Anchor.BottomRight or Anchor.BottomEdge => (0f, 0f),
            Anchor.Top or Anchor.TopLeft or Anchor.TopRight or Anchor.TopEdge => (1f, 1f),
            Anchor.Stretch or Anchor.LeftEdge or Anchor.RightEdge or Anchor.Upright => (0f, 1f),
            _ => (0.5f, 0.5f),
        };
        return new Rect(new Vector2(left, bottom), new Vector2(right, top));
    }
}

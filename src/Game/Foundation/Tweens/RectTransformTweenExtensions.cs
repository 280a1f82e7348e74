using System.Numerics;

namespace Tidemark.Game;

public static class RectTransformTweenExtensions
{
    /// <summary>Moves a box to another place, counted from its anchor in the parent.</summary>
    public static Tween DOMoveAnchoredPosition(this Box box, Vector2 anchoredPosition, float duration) =>
        box.World.Tweens.To(() => box.Position, value => box.Position = value, anchoredPosition, duration).SetTarget(box);
}

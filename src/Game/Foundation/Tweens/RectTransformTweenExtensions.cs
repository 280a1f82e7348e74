using System.Numerics;

namespace Tidemark.Game;

public static class RectTransformTweenExtensions
{
    public static Tween DOMoveAnchoredPosition(this Box box, Vector2 anchoredPosition, float duration) =>
        box.World.Tweens.To(() => box.Position, value => box.Position = value, anchoredPosition, duration).SetTarget(box);
}

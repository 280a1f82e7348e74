using System.Numerics;

namespace Tidemark.Game;

/// <summary>How the task card and that of the prologue come, go and are pointed at.</summary>
internal static class TaskCardMotion
{
    private const float SlideDelay = 0.35f;                 // seconds, like the next
    private const float SlideTime = 0.3f;

    /// <param name="delay">Seconds.</param>
    public static void Show(Group card, float delay) => card.ShowCanvasGroup(maxScale: 1.15f, minScale: 0.95f, delay, time: 0.1f, animated: true);

    /// <summary>The next task comes from the side, while the stars of the last one still fly.</summary>
    public static void SlideIn(Group card, Box box, Vector2 place)
    {
        var away = place - Vector2.UnitX * (box.Rect.Width + place.X);
        var sequence = card.World.Tweens.Sequence().AppendInterval(SlideDelay).AppendCallback(() =>
        {
            (card.Alpha, card.Transform.LocalScale, box.Position) = (1, Vector3.One, away);
        });
        sequence.Append(card.World.Tweens.To(() => box.Position.X, x => box.Position = place with { X = x }, place.X, SlideTime).SetEase(Ease.OutBack)).SetTarget(card);
    }

    public static void Hide(Group card) => card.HideCanvasGroup(delay: 0.15f);

    public static void HideAtOnce(Group card)
    {
        Stop(card);
        (card.Alpha, card.Transform.LocalScale) = (0, Vector3.Zero);
    }

    public static void Stop(Group card)
    {
        card.World.Tweens.Kill(card);
        card.World.Tweens.Kill(card.Transform);
    }

    /// <summary>Only the first finished task of a run is pointed at.</summary>
    public static void PointAtFirstReward(Transform target)
    {
        if (GameManager.Instance is not { IsGetRewardTutorialWasShown: false } game)
            return;
        game.IsGetRewardTutorialWasShown = true;
        game.TutorialController.HideAll();
        game.TutorialController.ClickTutorial?.ShowBindedToUiObject(target, ClickTutorial.BelowMiddle, 0);
    }
}

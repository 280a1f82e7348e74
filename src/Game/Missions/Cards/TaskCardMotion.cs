using System.Numerics;

namespace Tidemark.Game;

/// <summary>How the task cards of the game and of the prologue come and go.</summary>
internal static class TaskCardMotion
{
    private const float SlideDelay = 0.35f;                 // seconds
    private const float SlideTime = 0.3f;                   // seconds
    private const float LeapTime = 0.14f;                   // seconds
    private const float LeapStay = 0.06f;                   // seconds
    private const float LeaveTime = 0.12f;                  // seconds
    private const float LeapSize = 1.15f;
    private const float Widest = 1.4f;                      // the next card may be up to this many times as wide as the last one

    /// <param name="delay">Seconds.</param>
    public static void Show(Group card, float delay) => card.ShowCanvasGroup(maxScale: 1.15f, minScale: 0.95f, delay, time: 0.1f, animated: true);

    /// <summary>Lets the card of a finished task grow for a moment and vanish.</summary>
    public static void Leap(Group card)
    {
        Stop(card);
        var leap = card.World.Tweens.Sequence().Append(card.Transform.ScaleTo(LeapSize, LeapTime).SetEase(Ease.OutBack)).AppendInterval(LeapStay);
        leap.Append(card.Transform.ScaleTo(0, LeaveTime).SetEase(Ease.InQuad)).Join(card.FadeTo(0, LeaveTime)).SetTarget(card);
    }

    /// <summary>Lets the card of the next task come in from the side.</summary>
    /// <param name="begun">Called before the card comes in, so that it can change unseen.</param>
    public static void SlideIn(Group card, Box box, Vector2 place, Action begun)
    {
        var away = place - Vector2.UnitX * (Widest * box.Rect.Width + place.X);
        var sequence = card.World.Tweens.Sequence().AppendInterval(SlideDelay).AppendCallback(() =>
        {
            begun();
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

    /// <summary>Lets a hand point at a finished task, once in each run of the game. A player at the keyboard sees no hand.</summary>
    public static void PointAtFirstReward(Transform target)
    {
        if (GameManager.Instance is not { IsGetRewardTutorialWasShown: false } game || FocusFrame.IsKeyboardInUse)
            return;
        game.IsGetRewardTutorialWasShown = true;
        game.TutorialController.HideAll();
        game.TutorialController.ClickTutorial?.ShowBindedToUiObject(target, ClickTutorial.BelowMiddle, 0);
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>How the task card and that of the prologue come, go and are pointed at.</summary>
internal static class TaskCardMotion
{
    /// <param name="delay">Seconds.</param>
    public static void Show(Group card, float delay) => card.ShowCanvasGroup(maxScale: 1.15f, minScale: 0.95f, delay, time: 0.1f, animated: true);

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

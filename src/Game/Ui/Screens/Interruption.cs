namespace Tidemark.Game;

/// <summary>What stops the hero wherever he is: who has opened a chest beside a door did not stop for the door.</summary>
internal static class Interruption
{
    /// <summary>Something else is shown to him, but he may walk on.</summary>
    public static bool HasHisEye => Moments.Current is var moments && (moments.Rest(MomentRank.Claim) > 0 || moments.HeadlineRest > 0)
        || GameplayCamera.Instance is { IsShowing: true } || GameSession.Instance is { IsRewardWaiting: true };

    public static bool IsOn
    {
        get
        {
            if (ChestResourceCollectAction.IsOneOpening)
                return true;
            for (var i = 0; i < UIScreenLayout.Screens.Count; i++)
            {
                if (UIScreenLayout.Screens[i] is not IGameplayScreen)
                    return true;
            }
            return false;
        }
    }
}

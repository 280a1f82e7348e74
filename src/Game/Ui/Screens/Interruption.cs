namespace Tidemark.Game;

/// <summary>What stops the hero wherever he is: who has opened a chest beside a door, or pays a site there, did not stop for the door.</summary>
internal static class Interruption
{
    /// <summary>Something else is shown to him, but he may walk on.</summary>
    public static bool HasHisEye => Moments.Current is var moments && (moments.Rest(MomentRank.Claim) > 0 || moments.HeadlineRest > 0)
        || GameplayCamera.Instance is { IsShowing: true } || GameSession.Instance is { IsRewardWaiting: true };

    /// <summary>He pays a site, a chest opens, or he looks into a window, such as his backpack. One that goes may have been that of the place from which he comes.</summary>
    public static bool IsOn
    {
        get
        {
            if (IsPaying || ChestResourceCollectAction.IsOneOpening || UIScreenLayout.IsLoading)
                return true;
            for (var i = 0; i < UIScreenLayout.Screens.Count; i++)
            {
                if (!UIScreenLayout.Screens[i].IsClosing)
                    return true;
            }
            return false;
        }
    }

    private static bool IsPaying => Airspace.Current is { Site: { } site, Hero.ResourceCollector: var hands } && site.IsPaidBy(hands);
}

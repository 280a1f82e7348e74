namespace Tidemark.Game;

/// <summary>Keeps offers that open by themselves until the player has a free mind: no fight, no payment, no reward, no other screen.</summary>
internal static class QuietMoment
{
    private const float Pause = 1;                      // seconds in which nothing else goes on

    /// <summary>For routines: until such a moment has come.</summary>
    public static Wait Await()
    {
        var calm = 0f;
        return Wait.Until(() => (calm = IsNow ? calm + World.Current.Clock.DeltaTime : 0) >= Pause);
    }

    private static bool IsNow => UIScreenLayout.Screens.Count == 0 && !GameHudManager.ShowingZhuDongScene
        && GameSession.Instance is { IsRunning: true, IsRewardWaiting: false }
        && GameplayCamera.Instance is not { HasTarget: false }
        && Airspace.Current is { Business: Business.Roam, Hero.Health.Value: > 0 }
        && Moments.Current.Rest(MomentRank.Claim) <= 0;
}

namespace Tidemark.Game;

/// <summary>Keeps offers that open by themselves until the player has a free mind: no way to go, no fight, no foe in sight, no payment, no goods to fetch, no reward, no headline, no talk, no other screen, no treasure of a boss.</summary>
internal static class QuietMoment
{
    private const float Pause = 1;                      // seconds in which nothing else goes on
    private const float Respite = 45;                   // seconds from one to the next, or he would get nowhere

    /// <summary>For routines: until such a moment has come. It belongs to one of those who wait for it; the others wait on.</summary>
    public static Wait Await() => Await(isWelcome: true);

    /// <summary>The same for what he has not asked for. The first such moment is his own: he reads what comes next, and sets out.</summary>
    public static IEnumerator<Wait> AwaitNext()
    {
        var calm = 0f;
        yield return Wait.Until(() => (calm = Count(calm)) >= Pause);
        yield return Wait.Until(static () => Location.Instance?.PlayerCharacter is { ResourceCollector.StandingOnPlace: false });
        yield return Await(isWelcome: false);
    }

    /// <param name="isWelcome">Else it waits, too, while a button hovers over the level: he may be about to press that.</param>
    private static Wait Await(bool isWelcome)
    {
        var calm = 0f;
        return Wait.Until(() =>
        {
            var (clock, given) = (World.Current.Clock, World.Current.State<Given>());
            calm = clock.Time > given.Time + Respite && (isWelcome || !Airspace.Current.HasButtons) ? Count(calm) : 0;
            if (calm < Pause)
                return false;
            given.Time = clock.Time;
            return true;
        });
    }

    /// <summary>He has got something just now, and would take the next gift for that.</summary>
    public static void Postpone() => World.Current.State<Given>().Time = World.Current.Clock.Time;

    private static float Count(float calm) => IsNow ? calm + World.Current.Clock.DeltaTime : 0;

    private static bool IsNow => UIScreenLayout.Screens.Count == 0 && !GameHudManager.ShowingZhuDongScene
        && GameSession.Instance is { IsRunning: true, IsRewardWaiting: false }
        && GameplayCamera.Instance is not { HasTarget: false }
        && Airspace.Current is { Business: Business.Roam, Site: null, IsAtStore: false, IsInDanger: false, Hero: { Health.Value: > 0, ResourceCollector.StandingOnPlace: true } }
        && GameHudManager.Instance is not { Announcer.SceneObject.IsActive: true }
        && World.Current.Find<MessageFactory>() is not { ActiveProducts.Count: > 0 }
        && Moments.Current.Rest(MomentRank.Claim) <= 0
        && CaveEnemySet.Instance is not { IsBossBeaten: true };

    private sealed class Given
    {
        /// <summary>When somebody got the last one.</summary>
        public double Time { get; set; } = double.NegativeInfinity;
    }
}

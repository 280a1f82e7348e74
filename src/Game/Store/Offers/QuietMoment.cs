using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Keeps offers that open by themselves until the player rests: on no way, in no fight, with no foe, chest or treasure of a boss in sight, no
/// payment, goods or animals to bring, no feast, no reward, headline, talk or other screen.
/// </summary>
internal static class QuietMoment
{
    private const float Pause = 1;                      // seconds in which nothing else goes on
    private const float Rest = 5;                       // seconds after which he has laid down what he was about, and no other screen is fresh
    private const float SurpriseTime = 1.2f;            // seconds from the hero's surprise to the offer
    private const float Respite = 45;                   // seconds from one to the next, or he would get nowhere
    private const float ChestReach = 15;                // metres within which he is about to open it

    /// <summary>
    /// Until such a moment has come. The hero sees something then, and who walks on is left alone until he rests again. The moment
    /// belongs to one of those who wait for it; the others wait on.
    /// </summary>
    public static IEnumerator<Wait> Await() => Await(isWelcome: true);

    /// <summary>The same for what he has not asked for. The first pause is his own: he reads what comes next, and sets out.</summary>
    public static IEnumerator<Wait> AwaitNext()
    {
        var calm = 0f;
        yield return Wait.Until(() => (calm = Count(calm)) >= Pause);
        yield return Wait.Until(static () => Location.Instance?.PlayerCharacter is { ResourceCollector.StandingOnPlace: false });
        yield return Wait.For(Await(isWelcome: false));
    }

    /// <summary>He has got something just now, and would take the next gift for that.</summary>
    public static void Postpone() => World.Current.State<Given>().Time = World.Current.Clock.Time;

    /// <param name="isWelcome">Else it waits, too, while a button hovers over the level: he may be about to press that.</param>
    private static IEnumerator<Wait> Await(bool isWelcome)
    {
        var (clock, given, calm) = (World.Current.Clock, World.Current.State<Given>(), 0f);
        while (calm < Rest + SurpriseTime)
        {
            yield return Wait.Frame;
            var before = calm;
            calm = clock.Time > given.Time + Respite && (isWelcome || Eye.IsFree(Attention.Offer)) ? Count(calm) : 0;
            if (before < Rest && calm >= Rest)
                Emoji.Create(EmojiType.Oh, Doings.Current.Hero!.MessageAnchor.Position);
        }
        given.Time = clock.Time;
    }

    private static float Count(float calm) => IsNow ? calm + World.Current.Clock.DeltaTime : 0;

    private static bool IsNow => GameSession.Instance is { IsRunning: true }
        && Eye.IsFree(MomentRank.Claim, Attention.Screen | Attention.Show | Attention.Flight | Attention.Deed | Attention.Danger | Attention.Stop | Attention.Feast)
        && Doings.Current is { Business: Business.Roam, Site: null, IsAtStore: false, Hero: { Health.Value: > 0, FisherState: false } hero }
        && hero.ResourceCollector is { StandingOnPlace: true, IsGathering: false } && GameSaveData.Current is { IsHoldingAnimal: false }
        && CaveEnemySet.Instance is not { IsBossBeaten: true } && !HasChestBefore(hero.Transform.Position);

    private static bool HasChestBefore(Vector3 place)
    {
        if (World.Current.Find<OfferResourceFactory>() is not { ActiveProducts: var chests })
            return false;
        for (var i = 0; i < chests.Count; i++)
        {
            if (Vector3.DistanceSquared(chests[i].Transform.Position, place) < ChestReach * ChestReach)
                return true;
        }
        return false;
    }

    private sealed class Given
    {
        /// <summary>When somebody got the last one.</summary>
        public double Time { get; set; } = double.NegativeInfinity;
    }
}

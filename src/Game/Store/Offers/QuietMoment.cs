using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets offers that open by themselves wait until the player has nothing else to do.</summary>
internal static class QuietMoment
{
    private const float Pause = 1;                      // seconds; a hero who has stood still for this long has finished his task
    private const float Rest = 5;                       // seconds of rest until the hero looks surprised
    private const float SurpriseTime = 1.2f;            // seconds from the hero's surprise to the offer
    private const float Respite = 45;                   // seconds from one offer to the next, at least
    private const float ChestReach = 15;                // metres; a hero so near to a chest may be about to open it

    /// <summary>Waits for a quiet moment. If several offers wait, one of them gets the moment.</summary>
    public static IEnumerator<Wait> Await() => Await(static () => true);

    /// <summary>Like <see cref="Await()"/>, but first lets the player set out for his next task.</summary>
    /// <param name="kind">The kind of an offer that <see cref="NewOffer"/> may hold back; null for any other offer.</param>
    public static IEnumerator<Wait> AwaitNext(string? kind = null)
    {
        var calm = 0f;
        yield return Wait.Until(() => (calm = MayCome() ? Count(calm) : 0) >= Pause);
        yield return Wait.Until(static () => Location.Instance?.PlayerCharacter is { ResourceCollector.StandingOnPlace: false });
        // While a button hovers over the level, the offer waits: the player may be about to press the button.
        yield return Wait.For(Await(() => Eye.IsFree(Attention.Offer) && MayCome()));

        bool MayCome() => kind is null || NewOffer.MayCome(kind);
    }

    /// <summary>Delays the next offer, because the player has just got something and would take the offer for a part of it.</summary>
    public static void Postpone() => World.Current.State<Given>().Time = World.Current.Clock.Time;

    private static IEnumerator<Wait> Await(Func<bool> isWelcome)
    {
        var (clock, given, calm) = (World.Current.Clock, World.Current.State<Given>(), 0f);
        while (calm < Rest + SurpriseTime)
        {
            yield return Wait.Frame;
            var before = calm;
            calm = clock.Time > given.Time + Respite && isWelcome() ? Count(calm) : 0;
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
        && CaveEnemySet.Instance is null && !HasChestBefore(hero.Transform.Position);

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
        /// <summary>When an offer last got its quiet moment, or <see cref="Postpone"/> was called.</summary>
        public double Time { get; set; } = double.NegativeInfinity;
    }
}

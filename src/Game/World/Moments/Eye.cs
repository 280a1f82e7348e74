using System.Numerics;

namespace Tidemark.Game;

/// <summary>Knows what the player looks at. A popup, a hint or a celebration asks here before it shows itself, so that they come one after the other.</summary>
public static class Eye
{
    private const float LookTime = 0.1f;                    // seconds until WhenFree asks again
    private const float FeastReach = 15;                    // metres; a hero so near to a feast is among its guests
    private const float MostReadings = 3;                   // a text that is still there after this many times its reading time no longer counts as talk

    /// <summary>Whether the player looks at or does any of this now.</summary>
    public static bool IsOn(Attention claims)
    {
        for (var left = (int)claims; left != 0; left &= left - 1)
        {
            if (IsHeldBy((Attention)(left & -left)))
                return true;
        }
        return false;
    }

    public static bool IsFree(Attention claims) => !IsOn(claims);

    /// <summary>Whether something may show itself now.</summary>
    /// <param name="joys">Moments of this rank and of higher ones have to be over.</param>
    /// <param name="claims">What the player must not be looking at or doing.</param>
    public static bool IsFree(MomentRank joys, Attention claims = Attention.None) => Moments.Current.Rest(joys) <= 0 && !IsOn(claims);

    /// <summary>Does something as soon as <see cref="IsFree(MomentRank, Attention)"/> allows it.</summary>
    /// <param name="owner">The wait ends when this component goes.</param>
    /// <param name="delay">Seconds until the first check.</param>
    /// <inheritdoc cref="IsFree(MomentRank, Attention)" path="/param"/>
    public static void WhenFree(Component owner, MomentRank joys, Attention claims, Action act, float delay = 0)
    {
        if (delay <= 0 && IsFree(joys, claims))
        {
            act();
            return;
        }
        // The end of a celebration or a headline is known in advance. For all else this asks again every LookTime.
        var moments = Moments.Current;
        var wait = MathF.Max(delay, MathF.Max(moments.Rest(joys), claims.HasFlag(Attention.Headline) ? moments.HeadlineRest : 0));
        owner.World.Tweens.Sequence().AppendInterval(wait > 0 ? wait : LookTime).AppendCallback(() => WhenFree(owner, joys, claims, act)).SetTarget(owner);
    }

    private static bool IsHeldBy(Attention claim) => claim switch
    {
        Attention.Screen => !UIScreenLayout.IsClear || GameHudManager.IsCovered,
        Attention.Camera => GameplayCamera.Instance is { IsAway: true },
        Attention.Headline => Moments.Current.HeadlineRest > 0,
        Attention.Talk => IsSomebodySpeaking(),
        Attention.Reward => GameSession.Instance is { IsRewardWaiting: true },
        Attention.Flight => Moments.Current.FlightRest > 0,
        Attention.Fight => Doings.Current.Business == Business.Fight,
        Attention.Deed => Doings.Current.IsAbsorbed,
        Attention.Danger => Doings.Current.IsInDanger,
        Attention.Offer => Airspace.Current.HasButtons,
        Attention.Stop => Doings.Current.IsPaying || ChestResourceCollectAction.IsOneOpening || UIScreenLayout.HasPage,
        Attention.Feast => World.Current.Find<Festivity>() is { } feast && Doings.Current.Hero is { } hero
            && Vector3.DistanceSquared(feast.Transform.Position, hero.Transform.Position) < FeastReach * FeastReach,
        Attention.Tip => IsTipNew(),
        Attention.Visit => Visit.Current.IsExpecting,
        _ => false,
    };

    private static bool IsSomebodySpeaking()
    {
        if (World.Current.Find<MessageFactory>() is not { ActiveProducts: var words })
            return false;
        for (var i = 0; i < words.Count; i++)
        {
            if (words[i].SeenTime <= MostReadings * words[i].ReadingTime)
                return true;
        }
        return false;
    }

    private static bool IsTipNew()
    {
        if (World.Current.Find<MessageInfoFactory>() is not { ActiveProducts: var tips })
            return false;
        for (var i = 0; i < tips.Count; i++)
        {
            if (tips[i] is { IsWaiting: false, IsRead: false })
                return true;
        }
        return false;
    }
}

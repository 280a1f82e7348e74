using System.Numerics;

namespace Tidemark.Game.Tests;

// Without any idea of the game: he goes where the arrow points, presses what is framed, and tries a step to each side.
internal sealed partial class Player
{
    private const float LongestStand = 45;                  // seconds without anything new, like the next two
    private const float ShortStand = 3;
    private const float FewSteps = 1.3f;
    private const float OneStep = 2.2f;                     // metres

    private static readonly Vector2[] StepsAside = [Vector2.UnitY, -Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX];

    /// <summary>Follows the arrow until the mission is done, or asks for more than that: a choice, courage, a boat or another level.</summary>
    /// <returns>Where it has left him standing; none when it has led him well.</returns>
    public string? FollowArrow()
    {
        var (condition, level) = (MissionsManager.Instance!.CurrentMission!.Condition!, Level);
        var (wealth, last, steps) = ("", Time, 0);
        while (!condition.WasPerformed && Level == level && Doings.Current.Business != Business.Fight && PlayerBoat.Instance is not { Active: true })
        {
            if (TrySell())
                continue;
            if (UIScreenLayout.Screens.LastOrDefault() is not null and not (OfferScreen or ChestOfferScreen))
                return null;
            if (CountWealth() is var present && present != wealth)
                (wealth, last) = (present, Time);
            if (Time > last + LongestStand)
                return $"Nothing comes of following the arrow to {World.Find<HintArrow>()?.Goal}, with the advice {Guide.Current.Advice}. {this}";
            if (Attend())
                continue;
            if (HintArrowFactory.Instance.ActiveProducts is not [var arrow, ..])
            {
                // With a full backpack no place helps him, and the card says so.
                if (Guide.Current.AsksForRoom)
                    return null;
                Tick();
                continue;
            }
            var goal = arrow.Goal;
            bool IsNew() => !arrow.IsAlive() || Distance(arrow.Goal, goal) > 1 || UIScreenLayout.Screens.Count > 0 || condition.WasPerformed || CountWealth() != wealth;
            // A boat lies a step off the shore.
            WalkTo(goal, isOver: () => IsNew() || Distance(Place, goal) < OneStep && Hands.StandTime > 1);
            if (Wait(IsNew, ShortStand) || PressFrame(IsNew))
                continue;
            // Each time around he goes farther.
            var (around, side) = Math.DivRem(steps++, StepsAside.Length);
            Steer(StepsAside[side]);
            Wait(() => !IsHeroThere, FewSteps * (1 + around));
            // The arrow looks now and then where he is.
            LetGo();
            Rest(1);
        }
        return null;
    }

    /// <summary>Whatever he gets, pays or does changes it.</summary>
    private string CountWealth() => !IsHeroThere ? "" : FormattableString.Invariant(
        $"{Bag.GetResources().Sum(static part => part.Value * ((int)part.Key + 1L))} {Save.GetMoney()} {Island.Receivers.Sum(static site => site.ResourceStorage.GetResourcesTotal())} {MissionsManager.Instance?.CurrentMission?.Condition?.CurrentValue}");

    private bool TrySell()
    {
        if (!Shows<ShopScreen>())
            return false;
        Pause(ReadingTime);
        Tap("ShopScreen/Panel/Content/Side/SellAll");
        Wait(() => !Shows<ShopScreen>(), 2);
        CloseScreens();
        return true;
    }

    private bool PressFrame(Func<bool> isNew)
    {
        // A button may open a choice, with the first answer framed.
        var isAnswered = Press() || Press();
        // It may show him something, and he cannot walk meanwhile.
        return Wait(() => GameplayCamera.Instance is { IsAway: false }, 5) && isAnswered;

        bool Press()
        {
            World.Input.Hold(Key.Space);
            Tick();
            World.Input.Release(Key.Space);
            return Wait(isNew, 1);
        }
    }
}

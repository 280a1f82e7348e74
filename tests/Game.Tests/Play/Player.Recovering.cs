using System.Numerics;

namespace Tidemark.Game.Tests;

// Going on with a game that somebody else has left in any state.
internal sealed partial class Player
{
    private static readonly Vector2[] Sides = [Vector2.UnitX, Vector2.UnitY, -Vector2.UnitX, -Vector2.UnitY];

    private readonly Stack<Vector2> _untriedWays = [];

    /// <summary>Closes what is open, and makes sure that the hero obeys.</summary>
    public void TakeOver()
    {
        _isPulling = false;
        _untriedWays.Clear();
        Array.ForEach(Sides, _untriedWays.Push);
        if (!Wait(() => World.Find<LoomAppSplash>() is null, 20))
            throw new StuckException("The first picture never goes.");
        // He takes the mouse, which ends whatever keys have begun.
        World.Input.MovePointer(PointerChange.Mouse, World.Platform.Window.Size / 3);
        Rest(0.1f);
        World.Input.MovePointer(PointerChange.Mouse, World.Platform.Window.Size / 2);
        Rest(1);
        // A screen may still be on its way.
        if (!Stand(() => !World.Clock.IsPaused && !World.Input.IsTyping && Joystick.Instance is { IsActiveAndEnabled: true }, 10))
            throw new StuckException($"The game stands still. {this}");
        var purse = GameHudManager.Instance.GetCurrencyControl((int)Currency.Money).GetComponentInChildren<UIIntTextValue>()!;
        Expect(() => purse.Value == Save.GetMoney(), 10, "The HUD shows other coins than he has.");
        if (Joystick.Instance!.IsHeld)
            throw new StuckException($"The stick is held by nobody. {this}");
        if (!level.Game.IsLevelRunning)
            WakeUp();
        TakeUpWeapon();
    }

    /// <summary>Plays the next mission, wherever it leads. At the end of the road he builds what is left, and then works for coins.</summary>
    public void PlayOn()
    {
        if (PlayerBoat.Instance is { Active: true })
            GoAshore();
        if (!Save.WasTutorialCompleted(LastErrand))
        {
            Wait(() => MissionsManager.Instance?.CurrentMission is { WasCompleted: false }, 10);
            if (Travel())
            {
                PlayMission();
                return;
            }
        }
        try
        {
            if (CaveEnemySet.Instance is { } cave)
                Cross(cave);
            else if (IslandMissionsSet.Instance is null)
                GoTo(Save.LastIslandLocation);
            else if (IsAtHome)
                ChangeHouse(goesIn: false);
            else if (Island.Receivers.Where(CanPay).MinBy(site => site.ResourcesRequired) is { } site)
                PayAt(site);
            else
                Earn(Save.GetMoney() + 50);
        }
        catch (StrayedException)
        {
            // He has come through a door on his way.
            Rest(1);
        }
    }

    /// <summary>He may have been left with his back to his work, or in a nook where only the scout gets through.</summary>
    private bool TryAnotherWay(Stack<Vector2> untried)
    {
        if (!untried.TryPop(out var way))
            return false;
        Steer(way);
        Pause(1);
        LetGo();
        return true;
    }

    private bool CanPay(LimitedResourceReceiverBase site) =>
        // Of sea charts there is no end.
        site is { SceneObject.IsActiveInHierarchy: true, IsFull: false, IsLocked: false, IsLockedByTutorial: false, ProductId: not nameof(ResourceType.Map) }
        && site.ResourceSets.TrueForAll(part => FindSource(source => source.ResourceType == part.Type) is not null);
}

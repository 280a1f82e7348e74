namespace Tidemark.Game.Tests;

// What comes to his mind. Each of these tells whether it can be done where he is.
internal sealed partial class Player
{
    private const int DearestWish = 2000;                   // coins that he works for

    private static readonly (string Name, Func<Player, Random, bool> Do)[] Whims =
    [
        ("builds", static (player, whim) => player.BuildSomething(whim)),
        ("improves", static (player, whim) => player.ImproveSomething(whim)),
        ("clears a cave", static (player, _) => player.VisitCave()),
        ("fights", static (player, _) => player.SeekFight()),
        ("digs", static (player, _) => player.DigAround()),
        ("sells all", static (player, _) => player.SellAll()),
        ("makes a monument", static (player, _) => player.UseMuseum()),
        ("buys arms", static (player, _) => player.BuyArms()),
        ("exchanges gems", static (player, _) => player.ExchangeGems()),
        ("throws away", static (player, whim) => player.ThrowAway(whim)),
        ("gives a job", static (player, whim) => player.GiveAnyJob(whim)),
        ("furnishes", static (player, _) => player.DecorateHome()),
        ("sails", static (player, whim) => player.SailAnywhere(whim)),
        ("picks", static (player, whim) => player.PickAnything(whim)),
        ("taps around", static (player, whim) => player.TapAround(whim)),
        ("wanders", static (player, whim) => player.Wander(whim)),
        ("quits", static (player, whim) => player.Quit(isKilled: whim.Next(3) == 0)),
    ];

    private static readonly AIResourceCollectorType[] Jobs =
    [
        AIResourceCollectorType.WoodCollector, AIResourceCollectorType.StoneCollector, AIResourceCollectorType.IronOreCollector,
        AIResourceCollectorType.AgateCollector, AIResourceCollectorType.UnemployedCollector,
    ];

    private bool BuildSomething(Random whim)
    {
        if (IslandMissionsSet.Instance is null || Pick(whim, Island.Receivers.Where(CanPay).ToList()) is not { } site)
            return false;
        Deeds.Add(site.ProductId);
        PayAt(site);
        return true;
    }

    private bool ImproveSomething(Random whim)
    {
        var wanted = Strengths.Select(GameSettings.Instance.GetUpgradeDescriptor)
            .Where(upgrade => upgrade.CurrentLevel > 0 && !upgrade.IsLockedByMission() && upgrade.GetNextLevelPrice() is > 0 and < DearestWish).ToList();
        // The coins come from the market.
        if (World.Find<UpgradeScreenTrigger>() is null || World.Find<ResourceConverter>() is null || Pick(whim, wanted) is not { } wish)
            return false;
        Deeds.Add($"{wish.UpgradeType}");
        Improve(wish.UpgradeType);
        return true;
    }

    private bool VisitCave()
    {
        if ((World.Find<CaveGate>() ?? World.Find<GateToKrakenCave>() as BaseGate) is not { } gate)
            return false;
        // A hedge before it he sees from afar. Else he would run against it with his back to whoever lives there.
        if (CaveEnemySet.Instance is null && gate.Trigger!.Transform.Position is var mouth && !Nearest.CanWalkTo(mouth) && Crossing.FindMissing(mouth) is null && !IsInThicket)
            return false;
        ClearCave();
        return true;
    }

    /// <summary>Beats everybody whom he can reach, and their camp.</summary>
    private bool SeekFight()
    {
        bool IsThere(AIEnemy foe) => foe.IsAlive() && foe.IsAlive && foe.SceneObject.IsActiveInHierarchy && Nearest.CanWalkTo(foe.Transform.Position);
        if (!World.FindAll<AIEnemy>().Exists(IsThere))
            return false;
        var level = Location.Instance;
        while (Location.Instance == level && IsHeroThere && World.FindAll<AIEnemy>().Where(IsThere).MinBy(foe => Distance(foe.Transform.Position, Place)) is { } foe)
            Beat(foe, () => IsHeroThere && Location.Instance == level);
        return true;
    }

    private bool DigAround()
    {
        bool IsThere(ResourceHole hole) => hole is { Active: true, HoleEmitter.Health: > 0, SceneObject.IsActiveInHierarchy: true } && Nearest.CanWalkTo(hole.Transform.Position);
        if (Save.GetLevel(UpgradeType.Shovel) == 0 || !World.FindAll<ResourceHole>().Exists(IsThere))
            return false;
        for (var holes = 0; holes < 4 && World.FindAll<ResourceHole>().Exists(IsThere); holes++)
            Dig();
        TakeFinds();
        return true;
    }

    private bool SellAll()
    {
        if (World.Find<ResourceConverter>() is null || GetWorth() == 0)
            return false;
        Sell();
        return true;
    }

    /// <summary>Buys one of today's pieces of equipment, if he can pay any.</summary>
    private bool BuyArms()
    {
        const int Cheapest = 5;                             // gold
        if (World.Find<DailyShopTrigger>() is null || Owns(ResourceType.Gold) < Cheapest)
            return false;
        var screen = Use<DailyShopTrigger, DailyShopScreen>(SettlementControlButton.ControlType.DailyShop);
        for (var item = 1; item <= 6 && screen.IsAlive() && Owns(ResourceType.Gold) >= Cheapest; item++)
        {
            if (ButtonOf(screen.SceneObject.Find($"Content/Items/{item}/Buy")!) is { CanBeUsed: true } buy)
                Tap(buy);
            Pause(ReadingTime);
        }
        CloseScreens();
        return true;
    }

    private bool ExchangeGems()
    {
        if (World.Find<ExchangeScreenTrigger>() is not { } table)
            return false;
        StepBackFrom(table.Transform.Position);
        WalkTo(table.Transform.Position, isOver: Shows<ExchangeScreen>);
        Expect(Shows<ExchangeScreen>, 3, "The jeweller does not open.");
        var rows = UIScreenLayout.FindScreen<ExchangeScreen>()!.GetComponentsInChildren<ExchangeElement>();
        foreach (var (rate, row) in GameSettings.Instance.GetGemsExchangeRates().Zip(rows))
        {
            for (var deals = Owns(rate.TypeFrom) / rate.Price; deals > 0; deals--)
            {
                Tap(ButtonOf(row.SceneObject.Find("Pay")!));
                Pause(ReadingTime);
            }
        }
        CloseScreens();
        return true;
    }

    /// <summary>Throws away about half of the goods in the backpack.</summary>
    private bool ThrowAway(Random whim)
    {
        if (IslandMissionsSet.Instance is null || Bag.ResourcesTotal == 0)
            return false;
        Tap("Screen/Inventory");
        Pause(3 * ReadingTime);
        var screen = UIScreenLayout.FindScreen<InventoryScreen>() ?? throw new StuckException("The backpack does not open.");
        foreach (var cell in screen.GetComponentsInChildren<InventoryElement>().Where(cell => cell.ResourceType != ResourceType.None && whim.Next(2) == 0))
        {
            if ((cell.GetComponent<Button>() ?? cell.GetComponentInChildren<Button>()) is { CanBeUsed: true } choice)
                Tap(choice);
        }
        Tap(ButtonOf(screen.SceneObject.Find("Panel/Content/Drop")!));
        Pause(ReadingTime);
        CloseScreens();
        return true;
    }

    private bool GiveAnyJob(Random whim)
    {
        if (Level != GameSaveData.LevelName || !World.FindAll<SettlementWorkersHandler>().Exists(house => house.ResourceCollector is not null))
            return false;
        GiveJob(Jobs[whim.Next(Jobs.Length)]);
        return true;
    }

    private bool DecorateHome()
    {
        if (!Save.IsProductPurchased("HomePurchase") || Level != GameSaveData.LevelName)
            return false;
        FurnishMore();
        ChangeHouse(goesIn: false);
        return true;
    }

    private bool SailAnywhere(Random whim)
    {
        if (World.Find<ShipGate>() is not { } ship)
            return false;
        var visited = GameSettings.Instance.IslandMapContainers.Select(island => island.LevelName).Where(island => island != Level && Save.LocationWasVisited(island)).ToList();
        if (Level != GameSaveData.LevelName)
            GoTo(GameSaveData.LevelName);
        // As long as the story needs the ship, it chooses the island.
        else if (Save.IsDistantIslandsAvailable && ship.Destination is null && Pick(whim, visited) is { } island)
            GoTo(island);
        else
            return false;
        return true;
    }

    private bool PickAnything(Random whim)
    {
        if (IslandMissionsSet.Instance is null || Pick(whim, FindSources(source => source is { Busy: false }).ToList()) is not { } source)
            return false;
        Deeds.Add($"{source.ResourceType}");
        Carry(source.ResourceType, Owns(source.ResourceType) + 40);
        return true;
    }

    private static T? Pick<T>(Random whim, IReadOnlyList<T> things) where T : class => things.Count > 0 ? things[whim.Next(things.Count)] : null;
}

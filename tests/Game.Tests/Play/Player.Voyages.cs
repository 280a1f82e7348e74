namespace Tidemark.Game.Tests;

// The whole road: from one island to the next, wherever the story leads.
internal sealed partial class Player
{
    private const string LastErrand = "Build_FeastFire";

    /// <summary>Goes to where the next mission can be done: over the sea, or down into the hollow.</summary>
    /// <returns>False at the end of the road.</returns>
    public bool Travel()
    {
        ComeBack(Save.LastIslandLocation);
        var mission = MissionsManager.Instance!.CurrentMission;
        if (Level != GameSaveData.LevelName)
        {
            if (mission is not null)
                return true;
            // Who was set down beyond this island has not beaten its lord.
            if (World.FindAll<BossChestResource>().TrueForAll(chest => chest.IsBossBeaten))
                TakeTreasure();
            TakeFinds();
            GoTo(GameSaveData.LevelName);
            return Travel();
        }
        var island = FindIsland(mission?.Condition);
        try
        {
            // Not everywhere is a market.
            if (island is not null && Bag.ResourcesTotal > Bag.ResourcesLimit / 3)
                Sell();
            if (island is not null || mission?.Condition is CompleteCaveMissionCondition)
                SpendCoins();
            if (island is null)
                return mission is not null && !Save.WasTutorialCompleted(LastErrand);       // what comes after the feast is for who stays
            GoTo(island);
        }
        catch (StrayedException)
        {
            // A gate on his way has taken him in.
            return Travel();
        }
        // He may have left only a chest there.
        return Travel();
    }

    /// <summary>The island on which this can be done; none when it is here, or when nothing is left.</summary>
    private string? FindIsland(MissionCondition? condition)
    {
        var settings = GameSettings.Instance;
        return condition switch
        {
            EscapePrincessMissionCondition when !Save.PrincessWasEscaped => settings.PrincessIsland,
            FindPortalStoneMissionCondition { PortalStoneType: var stone } when Save.WasPortalStoneFound(stone) == false => stone switch
            {
                ResourceType.PortalStoneRed => settings.FishingIsland,
                ResourceType.PortalStoneBlue => settings.HuntIsland,
                _ => settings.FarmIsland,
            },
            null or CompleteIslandMissionCondition { WasPerformed: false } => settings.IslandMapContainers.Select(island => island.LevelName).Prepend(GameSaveData.UndergroundLevelName).FirstOrDefault(island => !Save.WasIslandCompleted(island)),
            _ => null,
        };
    }

    private void GoTo(string island)
    {
        if (island == GameSaveData.UndergroundLevelName || Level == GameSaveData.UndergroundLevelName)
        {
            // The lift stands at home, and so does the ship.
            if (GameSaveData.LevelName is var home && Level != home && island != home)
                GoTo(home);
            if (island == GameSaveData.UndergroundLevelName || island == home)
                TakeLift(island);
            else
                GoTo(island);
            return;
        }
        if (!Save.LocationWasVisited(island) && !Save.HollowStoryWasShown && Owns(ResourceType.Map) == 0)
            BuyChart();
        Sail(island);
    }

    private void TakeLift(string level)
    {
        var lift = World.FindAll<CommonGate>().Find(gate => gate.TargetLevel == level) ?? throw new StuckException($"No lift leads to {level}. {this}");
        WalkTo(lift.Trigger!.Transform.Position, isOver: () => Level == level);
        Expect(() => Level == level, 20, $"The lift does not come to {level}.");
    }
}

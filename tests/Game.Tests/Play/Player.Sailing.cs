using System.Numerics;

namespace Tidemark.Game.Tests;

// The sea: he rows out, pulls at whatever swims there, and lands again.
internal sealed partial class Player
{
    private const float RowingPatience = 120;               // seconds

    private static PlayerBoat Boat => PlayerBoat.Instance ?? throw new StuckException("There is no boat.");

    /// <summary>Fishes from the boat until there is enough, and comes back.</summary>
    public void Fish(Func<bool> isOver)
    {
        var (held, since) = (Bag.ResourcesTotal, Time);
        // Too near to a beach he finds himself ashore.
        while (!isOver())
        {
            Board();
            Row(ChooseFish, () => isOver() || !Boat.Active, "Nothing bites.");
        }
        if (Boat.Active)
            GoAshore();

        // One that swims where he cannot row he leaves alone after a while. Those of other waters are too far away.
        Vector3 ChooseFish()
        {
            if (Bag.ResourcesTotal != held)
                (held, since) = (Bag.ResourcesTotal, Time);
            var water = Island.FishingPlaces.MinBy(place => Distance(place.Transform.Position, Boat.Position))!;
            return water.School.Where(fish => !fish.Resource.WasCollected).Select(fish => fish.Transform.Position)
                .OrderBy(place => Distance(place, Boat.Position)).Skip((int)(Time - since) / 12).FirstOrDefault(water.Transform.Position);
        }
    }

    /// <summary>Goes aboard the ship, to where the story leads, home, or to an island of the chart.</summary>
    public void Sail(string island)
    {
        bool IsAway() => Location.Instance?.LevelName == island;
        var (isNew, from) = (!Save.LocationWasVisited(island), Level);
        var pier = World.Find<ShipGate>()?.Trigger ?? throw new StuckException($"No ship sails to {island}. {this}");
        Expect(() => pier.SceneObject.IsActive, GateRest, "The ship does not sail any more.");
        StepBackFrom(pier.Transform.Position);
        WalkTo(pier.Transform.Position, isOver: () => IsAway() || Shows<IslandMapGoScreen>() || Shows<IslandsMapScreen>());
        // Whom no arrow leads there she leaves a moment to read where she goes.
        Wait(() => Level != from || !IsHeroThere || Shows<IslandMapGoScreen>() || Shows<IslandsMapScreen>(), 5);
        if (Shows<IslandsMapScreen>())
        {
            Pause(3 * ReadingTime);
            var choice = World.FindAll<IslandMap>().Find(choice => choice.IslandId == island)!;
            // A new island opens before his eyes.
            Wait(() => choice.State != IslandMapState.Locked, 5);
            ScrollTo(choice);
            Tap(choice.GetComponentInChildren<LoomButton>()!);
            if (!Wait(() => !Shows<IslandsMapScreen>() || Shows<IslandMapGoScreen>(), 3))
                throw new StuckException($"The chart does not lead to {island}. {this}");
        }
        if (Shows<IslandMapGoScreen>())
        {
            Pause(2 * ReadingTime);
            Tap("IslandMapGoScreen/Panel/Go");
        }
        Expect(() => Level != from && IsHeroThere, 20, $"The ship does not come to {island}.");
        // Some islands have a way home only.
        if (!IsAway())
            Sail(island);
        else if (isNew)
            Reward(island);
    }

    /// <summary>Steps into his boat.</summary>
    public void Board()
    {
        if (Boat.Active)
            return;
        WalkTo(Boat.Position, 2, () => World.Find<GetOnBoatButton>() is not null);
        Expect(() => World.Find<GetOnBoatButton>() is not null, 3, "The boat does not offer itself.");
        Pause(ReadingTime);
        Tap(World.Find<GetOnBoatButton>()!.GetComponentInChildren<Button>()!);
        Expect(() => Boat.Active, 2, "The boat takes nobody aboard.");
    }

    private void GoAshore()
    {
        // The planks of a pier may turn his bow aside.
        for (var tries = 0; tries < 3 && Boat.Active; tries++)
            Land();
        Expect(() => !Boat.Active, 4, "He cannot leave the boat.");
        Rest(1);
    }

    private void Land()
    {
        var beach = World.FindAll<Sand>().MinBy(sand => Distance(sand.GetExit(Boat.Position), Boat.Position))!;
        Row(() => beach.GetExit(Boat.Position), () => !Boat.Active || World.Find<BoatExitTrigger>()!.HasSandToExit, "The beach cannot be reached.");
        // Who came along the shore has yet to turn to it.
        for (var end = Time + 0.3f; Time < end && Boat.Active; Tick())
        {
            var way = beach.GetExit(Boat.Position) - Boat.Position;
            Steer(new Vector2(way.X, way.Z));
        }
        LetGo();
        Stand(() => !Boat.Active, 1);
    }

    private void Row(Func<Vector3> findGoal, Func<bool> isOver, string complaint)
    {
        var (nearest, since, side, detours) = (float.MaxValue, Time, 1, 1);
        for (var end = Time + RowingPatience; !isOver();)
        {
            if (Time > end)
                throw new StuckException($"{complaint} The boat is at {Boat.Position.X:0.0} {Boat.Position.Z:0.0}. {this}");
            if (Attend())
                continue;
            var way = findGoal() - Boat.Position;
            if (way.Length() < nearest - 0.3f)
                (nearest, since) = (way.Length(), Time);
            // He rows around what lies in his way, and tries the other side next time, and further out.
            var isAside = Time > since + 1.5f;
            Steer(isAside ? new Vector2(way.Z, -way.X) * side : new Vector2(way.X, way.Z));
            if (Time > since + 1.5f + 2.5f * detours)
                (nearest, since, side, detours) = (float.MaxValue, Time, -side, detours + 1);
            Tick();
        }
        LetGo();
    }
}

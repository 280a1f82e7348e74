using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What holds in every place, however it is laid out.</summary>
public sealed class PlacesTests
{
    private static readonly string[] Islands =
    [
        "Princess_Island", "DistantIsland_46_Fishing", "DistantIsland_47_Hunt", "DistantIsland_48_Farm", "DistantIsland_49_Winter", "DistantIsland_50_Cactus",
        "DistantIsland_51_Dead", "DistantIsland_52_Bamboo", "DistantIsland_53_Sakura", "DistantIsland_54_Grain", "UndergroundLevel",
    ];

    private static readonly string[] Halls = ["Intro_2_Cave", "Intro_4_1_Castle_Entering", "Intro_4_2_Castle_Room", "Intro_4_3_Castle_Exit", "Princess_Kraken"];

    public static TheoryData<string> AllIslands => [GameSaveData.LevelName, .. Islands];
    public static TheoryData<string> FarIslands => [.. Islands];
    public static TheoryData<string> AllPlaces => [.. AllIslands, .. Halls];

    /// <summary>The camera stops at the edge of a place, and the hero must not go on.</summary>
    [Theory, MemberData(nameof(AllPlaces))]
    public void TheHeroIsSeenWhereverHeWalks(string place)
    {
        using var level = new PlayedLevel(place, platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        var (world, camera, hero) = (level.World, GameplayCamera.Instance!, Location.Instance!.PlayerCharacter!);
        var (start, window) = (hero.Transform.Position, new Rect(Vector2.Zero, world.Platform.Window.Size));
        Assert.DoesNotContain(Around(start, 60), point => IsReached(point) && !IsSeen(point));

        bool IsReached(Vector3 point) =>
            world.Navigation.TrySample(point, 0.3f, hero.Agent.Areas, out _) && world.Navigation.CanReach(start, point, 0.3f, hero.Agent.Areas);

        bool IsSeen(Vector3 point)
        {
            camera.MoveToPosition(point);
            var seen = camera.Camera.WorldToScreen(point + Vector3.UnitY);
            return window.Contains(new Vector2(seen.X, seen.Y));
        }
    }

    /// <summary>A pad that came before the mill would go again when the site for which it waits comes.</summary>
    [Theory]
    [InlineData("DistantIsland_49_Winter", "Cell_W2 Cell_W3")]
    [InlineData("DistantIsland_51_Dead", "Grave_2")]
    public void NoPadIsSeenBeforeTheMillWhoseGoodsItTakes(string island, string pads)
    {
        using var level = new PlayedLevel(island);
        Assert.All(pads.Split(' '), pad => Assert.False(IslandMissionsSet.Instance!.GetResourceReceiversByName(pad)[0].SceneObject.IsActiveInHierarchy, $"{pad} is there."));
    }

    /// <summary>A pad that is still closed would name no price and take nothing, and nobody would know why.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void WhateverPadHeReachesCanBePaid(string island)
    {
        using var level = new PlayedLevel(island);
        var sites = level.World.FindAll<UnlockableByResource>(includeInactive: true);
        while (true)
        {
            var open = sites.FindAll(static site => site.Receiver is { IsFull: false, SceneObject.IsActiveInHierarchy: true } pad && Nearest.CanWalkTo(pad.Transform.Position));
            Assert.DoesNotContain(open, static site => IsClosed(site.Receiver!));
            if (open.Count == 0)
                break;
            open[0].Purchase();
            level.Run(0.1f);
        }

        static bool IsClosed(LimitedResourceReceiverBase pad)
        {
            pad.UpdateLockedByParrentState();
            return pad.IsLockedByParrent;
        }
    }

    /// <summary>The hero's backpack may be full from the last island, and he could only throw the goods away.</summary>
    [Theory, MemberData(nameof(FarIslands))]
    public void SomebodyBuysWhereHeLands(string island)
    {
        using var level = new PlayedLevel(island);
        Assert.Contains(level.World.FindAll<ResourceConverter>(), buyer => Nearest.CanWalkTo(buyer.Transform.Position) && Vector3.Distance(buyer.Transform.Position, level.Hero.Position) < 12);
    }

    /// <summary>The lock over a fish shows the building that teaches to catch it, also while that still lies under water.</summary>
    [Fact]
    public void WhatTeachesToCatchAFishStandsOnItsIsland()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        level.Run(1);
        var teachers = FishResourceFactory.Instance.ActiveProducts.Where(static fish => fish.Level > 1).Select(fish => (fish.Type, FisherUpgrade.FindTeacher(level.World, fish.Level))).ToHashSet();
        Assert.Contains((FishResourceType.Salmon, "ShellFactory"), teachers);
        Assert.Contains((FishResourceType.BlueCrab, "TridentAltar"), teachers);
        Assert.DoesNotContain(teachers, static pair => pair.Item2 is null);
    }

    [Fact]
    public void TheLockOverAFishGoesWithWhoHasLearntToCatchIt()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        level.Run(1);
        var fish = FishResourceFactory.Instance.ActiveProducts.First(static fish => fish.Level > 1);
        level.World.Content.AddText("Eyes.scene.yaml", "/Eyes: { layer: ResourceTrigger, RigidBody: { isKinematic: true }, SphereCollider: { radius: 2, isTrigger: true }, FishingInfoTrigger: }");
        var eyes = level.World.LoadScene("Eyes").Roots[0].Transform;
        eyes.Position = fish.Transform.Position;
        FishResource.Create(fish.Type, fish.Transform.Position, "test");
        level.Run(0.1f);
        // A school says it once.
        Assert.Single(level.World.FindAll<FishLock>());
        fish.Destroy();
        level.Run(1);
        Assert.Single(level.World.FindAll<FishLock>());
        level.Save.UnlockFisherLevel(9);
        eyes.Position += 100 * Vector3.UnitX;
        level.Run(1);
        Assert.Null(level.World.Find<FishLock>());
    }

    /// <summary>If two trees had the same key in the save, felling one would fell the other.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void NoTwoSourcesShareWhatIsSavedAboutThem(string island)
    {
        using var level = new PlayedLevel(island);
        var sources = level.World.FindAll<BaseResourceEmitter>(includeInactive: true).Where(source => source.SceneObject.Scene?.Name == island);
        Assert.Empty(sources.GroupBy(source => source.StaticObjectId).Where(group => group.Count() > 1).Select(group => string.Join(" and ", group.Select(source => source.SceneObject.Path))));
    }

    /// <summary>A hero who waits for goods strikes whatever is in reach, and that takes the room which the goods need. Only the hens' corn grows among their nests.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void NothingIsWorkedAtWhereGoodsAreFetched(string island)
    {
        const float Reach = 2.8f;
        using var level = new PlayedLevel(island);
        var sources = level.World.FindAll<ResourceEmitter>(includeInactive: true).FindAll(static source => source.ResourceType != ResourceType.Corn);
        Assert.Empty(level.World.FindAll<ResourceSender>(includeInactive: true).SelectMany(pad => sources
            .Where(source => Vector3.Distance(source.Transform.Position with { Y = 0 }, pad.Transform.Position with { Y = 0 }) < Reach)
            .Select(source => $"{source.SceneObject.Path} is too near to {pad.SceneObject.Path}.")));
    }

    /// <summary>A trader on a cliff or in the sea would seem to serve nobody.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void WhoeverTradesStandsWhereTheHeroWalks(string island)
    {
        const float Near = 1.3f;
        using var level = new PlayedLevel(island);
        foreach (var site in level.World.FindAll<UnlockableByResource>(includeInactive: true))
            site.Purchase();
        level.Run(4);
        var (navigation, hero) = (level.World.Navigation, Location.Instance!.PlayerCharacter!);
        Assert.Empty(level.World.FindAll<ResourceCollectorTrigger>(includeInactive: true).Where(trader => trader is IScreenTrigger or OfferPoint && !IsReached(trader.Transform.Position))
            .Select(static trader => $"{trader.SceneObject.Path} at {trader.Transform.Position}"));

        bool IsReached(Vector3 place) => navigation.TrySample(place, Near, hero.Agent.Areas, out var spot)
            && MathF.Abs(spot.Y - place.Y) < 1 && navigation.CanReach(hero.Transform.Position, spot, 0.3f, hero.Agent.Areas);
    }

    /// <summary>While the button of a cart hovers there, no stand opens.</summary>
    [Fact]
    public void NoCartOffersItsGoodsToAHeroWhoStandsAtTheBackpacks()
    {
        const float Near = 1.3f;                            // metres from the middle of the stand
        using var level = new PlayedLevel();
        level.BuildAll();
        var stand = level.World.Find<CharacterBackpackOffer>()!.Transform.Position with { Y = 0.5f };
        Assert.DoesNotContain(level.World.FindAll<OfferPoint>(), cart => Vector3.Distance(cart.GetComponent<Collider>()!.ClosestPoint(stand), stand) < Near);
    }

    /// <summary>Otherwise the hero, or his pet, would stand in a rock, a wall or the sea.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void WhoComesOutOfACaveStandsFree(string island)
    {
        const float Aside = 0.05f;
        using var level = new PlayedLevel(island);
        foreach (var site in level.World.FindAll<UnlockableByResource>(includeInactive: true))
            site.Purchase();
        level.Run(4);
        var (navigation, hero) = (level.World.Navigation, Location.Instance!.PlayerCharacter!);
        Assert.Empty(level.World.FindAll<LevelReloadTrigger>().Where(static mouth => mouth.GetComponentInParent<CaveGate>() is not null)
            .Select(static mouth => mouth.SceneObject.Find("Return")!).Where(place => !navigation.TrySample(place.Transform.Position, Aside, hero.Agent.Areas, out _))
            .Select(static place => $"{place.Path} at {place.Transform.Position}"));
    }

    /// <summary>Otherwise a hero who fell there would fall again before he knows where he is.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void NoFoeOfALandSeesWhoWakesUpThere(string island)
    {
        const float Sight = 5.9f;                           // of those who live on land, up to the hero's shoulder
        using var level = new PlayedLevel(island);
        var places = level.World.FindAll<PlayerCharacterSpawnPoint>(includeInactive: true).Select(static place => place.Transform)
            .Concat(level.World.FindAll<CaveGate>(includeInactive: true).Select(static gate => gate.Trigger!.SceneObject.Find("Return")!.Transform));
        List<Component> foes = [.. level.World.FindAll<AIEnemy>(includeInactive: true), .. level.World.FindAll<SurfaceEnemySet>(includeInactive: true)];
        Assert.Empty(places.SelectMany(place => foes.Where(foe => LandOf(foe.Transform) == LandOf(place) && Vector3.Distance(foe.Transform.Position, place.Position) < Sight)
            .Select(foe => $"{foe.SceneObject.Path} sees {place.SceneObject.Path}.")));

        static string LandOf(Transform thing) => thing.SceneObject.Path.Split('/')[0];
    }

    /// <summary>Otherwise the hero has to find a way round a crate, and the player may think that it belongs there.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void NoCratesStandWhereASiteIsPaid(string island)
    {
        const float Half = 1.5f, Front = 2.2f;              // metres from the middle of its mat
        using var level = new PlayedLevel(island);
        var pads = level.World.FindAll<LimitedResourceReceiverBase>(includeInactive: true);
        Assert.Empty(level.World.FindAll<EnemyResourceEmitter>(includeInactive: true).Where(crate => pads.Exists(pad =>
            crate.Transform.Position - pad.Transform.Position is var way && MathF.Abs(way.X) < Half && way.Z is < Half and > -Front)).Select(static crate => $"{crate.SceneObject.Path} at {crate.Transform.Position}"));
    }

    [Theory, MemberData(nameof(AllIslands))]
    public void NothingGrowsOnABridge(string island)
    {
        const float Half = 1.2f;                            // of its width, with a step aside
        using var level = new PlayedLevel(island);
        var spans = level.World.FindAll<BridgeEnd>(includeInactive: true).Select(static end => end.Transform.Parent!).Distinct().ToList();
        Assert.Empty(level.World.FindAll<ResourceEmitter>(includeInactive: true).Where(source => spans.Exists(span =>
            span.InverseTransformPoint(source.Transform.Position) is var place && MathF.Abs(place.X) < Half && MathF.Abs(place.Z) < 4.2f)).Select(static source => $"{source.SceneObject.Path} at {source.Transform.Position}"));
    }

    [Theory, MemberData(nameof(AllIslands))]
    public void WhatLivesAndLiesInTheSeaIsStillThereWhenAllLandHasRisen(string island)
    {
        const float Draught = 0.1f;
        using var level = new PlayedLevel(island);
        var ground = level.World.Find<Ground>()!;
        foreach (var site in level.World.FindAll<UnlockableByResource>(includeInactive: true))
            site.Purchase();
        level.Run(4);
        Assert.Empty(level.World.FindAll<Component>().Where(thing => thing is Bobbing or Circling && thing.SceneObject.Path.StartsWith("Sea/", StringComparison.Ordinal)
            && thing.Transform.Position is var place && ground.SurfaceAt(place.X, place.Z) > place.Y - Draught)
            .Select(static thing => $"{thing.SceneObject.Path} at {thing.Transform.Position}"));
    }

    /// <summary>This also holds where land has risen beside the fish since.</summary>
    [Theory, MemberData(nameof(AllIslands))]
    public void NoFishComesAshoreOnItsRound(string island)
    {
        const float Surface = -0.6f, LongestRound = 24, Step = 0.6f;
        using var level = new PlayedLevel(island);
        var ground = level.World.Find<Ground>()!;
        foreach (var site in level.World.FindAll<UnlockableByResource>(includeInactive: true))
            site.Purchase();
        level.Run(4);
        var fish = level.World.FindAll<Circling>().Where(static swimmer => swimmer.Transform.Position.Y < Surface).Select(static swimmer => swimmer.GetComponent<Model>()!).ToList();
        var stranded = new HashSet<string>();
        for (var time = 0f; time < LongestRound && fish.Count > 0; time += Step)
        {
            level.Run(Step);
            stranded.UnionWith(fish.Where(IsAground).Select(static swimmer => swimmer.SceneObject.Path));
        }
        Assert.Empty(stranded);

        bool IsAground(Model swimmer)
        {
            var (min, max) = (swimmer.Mesh!.Bounds.Min, swimmer.Mesh.Bounds.Max);
            Vector3[] ends = [min.Z * Vector3.UnitZ, max.Z * Vector3.UnitZ, min.X * Vector3.UnitX, max.X * Vector3.UnitX];
            return ends.Select(swimmer.Transform.TransformPoint).Any(point => ground.SurfaceAt(point.X, point.Z) > point.Y);
        }
    }

    private static IEnumerable<Vector3> Around(Vector3 middle, int reach) =>
        from x in Enumerable.Range(-reach, 2 * reach) from z in Enumerable.Range(-reach, 2 * reach) select new Vector3(middle.X + x, 0, middle.Z + z);
}

using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FishingTests
{
    [Fact]
    public void AFishUnderWhichLandHasRisenIsBackInTheWater()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        var (ground, crab) = (level.World.Find<Ground>()!, level.World.FindAll<FishResource>().Find(static fish => fish.Type == FishResourceType.BlueCrab)!);
        level.Run(1);
        crab.Transform.Position = crab.Transform.Position with { X = 0, Z = -12 };
        Assert.True(IsAground());
        level.Run(1);
        Assert.False(IsAground());

        bool IsAground() => ground.SurfaceAt(crab.Transform.Position.X, crab.Transform.Position.Z) > crab.Transform.Position.Y;
    }

    [Fact]
    public void FishSwimRoundTheRoofsAsSoonAsTheHeroHasLearnedToSwim()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        level.Run(1);
        level.Save.AddLevel(UpgradeType.SwimmingTool);
        level.Run(5);
        var inRoofs = 0;
        for (var i = 0; i < 60; i++)
        {
            level.Run(0.5f);
            inRoofs += level.World.FindAll<FishResource>().Count(IsInRoof);
        }
        Assert.InRange(inRoofs, 0, 5);

        bool IsInRoof(FishResource fish) => !level.World.Navigation.TrySample(fish.Transform.Position, 0.25f, NavMeshLayerMask.Water, out _);
    }

    [Fact]
    public void ABoatThatLiesStillCatchesWhatBites()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Collect_Fish_1");
        var player = new Player(level);
        player.Begin();
        player.Board();
        level.Run(5);
        Assert.Equal(0, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Fish));
        level.Walk(Key.Left, 1.2f);
        level.Walk(Key.Down, 0.8f);
        AssertCatches(level, level.World.Find<FishingTrigger>()!);
    }

    [Fact]
    public void SoDoesASwimmerWithHisTwoHands()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        level.Save.AddLevel(UpgradeType.SwimmingTool);
        level.Save.AddLevel(UpgradeType.FishingRod);
        level.Visit(level.World.FindAll<FishingPlace>().Find(static place => place.Has(ResourceType.Herring))!.Transform);
        AssertCatches(level, Assert.Single(level.World.FindAll<PlayerFishingTrigger>()));
    }

    /// <summary>The sign over a fish that he cannot catch yet would come and go all the time.</summary>
    [Fact]
    public void FishThatSwimUpToARestingHeroDoNotSayWhatHeLacks()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        level.Save.AddLevel(UpgradeType.SwimmingTool);
        level.Visit(level.World.FindAll<FishingPlace>().Find(static place => place.Has(ResourceType.Herring))!.Transform);
        level.Run(10);
        Assert.Null(level.World.Find<FishLock>());
        var clever = level.World.FindAll<FishResource>().Find(static fish => fish.Level > 1)!;
        FishResource.Create(clever.Type, level.Hero.Position + Vector3.UnitX, "test");
        level.Run(0.5f);
        Assert.Null(level.World.Find<FishLock>());
        level.Warp(level.Hero.Position + 0.3f * Vector3.UnitX);
        level.Run(0.1f);
        Assert.NotNull(level.World.Find<FishLock>());
    }

    [Fact]
    public void FishTakeNoPlaceThatTheTaskNeeds()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_46_Build_TridentAltar");
        new Player(level).Begin();
        var bag = level.Save.Backpack;
        bag.AddResource(ResourceType.Wood, bag.GetAvailablePlace(ResourceType.Wood) - BagRoom.CountLacking(), "test");
        var total = bag.ResourcesTotal;
        level.Visit(level.World.FindAll<FishingPlace>().Find(static place => place.Has(ResourceType.Herring))!.Transform);
        Assert.True(level.World.RunUntil(() => level.World.Find<MessageInfo>() is not null, 5), "He does not say why nothing bites.");
        level.Run(10);
        Assert.Equal(total, bag.ResourcesTotal);
        bag.RemoveResource(ResourceType.Wood, 10, "test");
        level.Run(10);
        Assert.InRange(bag.ResourcesTotal, total - 9, total + 1);
    }

    [Fact]
    public void ASchoolThatIsLeftBeforeItIsWholeIsWholeWhenHeComesBack()
    {
        using var level = new PlayedLevel();
        var place = level.World.FindAll<FishingPlace>()[^1];
        place.Despawn();
        place.Spawn();
        level.Run(0.05f);
        var first = place.School.Count;
        place.Despawn();
        place.Spawn();
        level.Run(1);
        Assert.InRange(first, 1, place.School.Count - 1);
    }

    /// <summary>The arrow leads the hero to the same school again later, so its fish must have come back.</summary>
    [Fact]
    public void ASchoolThatWasCaughtGrowsBackWhileHeIsElsewhere()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        var place = level.World.FindAll<FishingPlace>().Find(static place => place.Has(ResourceType.Crab))!;
        level.Run(1);
        foreach (var fish in place.School.ToList())
            fish.Resource.Collect(level.Hero);
        place.Despawn();
        place.Spawn();
        level.Run(1);
        Assert.Empty(place.School);
        place.Despawn();
        level.Run(20);
        place.Spawn();
        level.Run(1);
        Assert.Equal(14, place.School.Count);
    }

    /// <summary>The arrow leads a hero on the beach to a school, so he must see its fish from there.</summary>
    [Fact]
    public void WhoStepsAshoreStillSeesTheSchool()
    {
        using var level = new PlayedLevel("DistantIsland_46_Fishing");
        level.Save.AddLevel(UpgradeType.SwimmingTool);
        var (place, hero) = (level.World.FindAll<FishingPlace>().Find(static place => place.Has(ResourceType.Crab))!, Location.Instance!.PlayerCharacter!);
        var shore = hero.Transform.Position;
        level.Visit(place.Transform);
        level.Run(1);
        Assert.True(hero.FisherState);
        var school = place.School.ToList();
        hero.Agent.Warp(shore);
        level.Run(1);
        Assert.False(hero.FisherState);
        Assert.Equal(14, school.Count);
        Assert.Equal(school, place.School);
    }

    private static void AssertCatches(PlayedLevel level, BaseFishingTrigger net)
    {
        var (caught, lost, hooked) = (0, 0, default(FishResource));
        for (var i = 0; i < 600; i++)
        {
            level.World.Tick();
            if (net.Targets.FirstOrDefault() == hooked)
                continue;
            if (hooked is not null)
                (caught, lost) = hooked.Resource.WasCollected ? (caught + 1, lost) : (caught, lost + 1);
            hooked = net.Targets.FirstOrDefault();
        }
        Assert.True(caught > 3 && lost == 0, $"He caught {caught}, and {lost} got away.");
    }
}

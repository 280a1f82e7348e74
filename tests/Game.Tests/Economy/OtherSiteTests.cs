using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>The hero gathers wood for his own house, and passes land that costs wood, too.</summary>
public sealed class OtherSiteTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void WhatHisTaskAsksForIsTakenElsewhereOnlyFromWhoCanFinishThere(int missing, bool isFinished)
    {
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseHome");
        new Player(level).Begin();
        var site = level.World.FindAll<LimitedResourceReceiver>().Single(site => site.Id == "Cell_11Purchase");
        foreach (var part in site.ResourceSets)
        {
            level.Save.Backpack.RemoveResource(part.Type, level.Save.Backpack.GetResource(part.Type), "test");
            level.Save.Backpack.AddResource(part.Type, site.GetLeftAmount(part.Type) - missing, "test");
        }
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position);
        level.Run(1.5f);
        Assert.Equal(Needs.Of(ResourceType.Wood).Kept, level.Save.Backpack.GetResource(ResourceType.Wood));
        Assert.True(site.IsTelling);
        level.Run(Intent.Staying + Intent.Waiting + 1);
        Assert.Equal(isFinished, site.IsFull);
    }

    /// <summary>So near to its middle he counts as paying, although he stands beside it.</summary>
    [Fact]
    public void WhoWaitsAtTheEdgeOfASiteOfHisTaskPays()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Get_Map_1");
        new Player(level).Begin();
        var site = (LimitedResourceReceiverBase)level.World.FindAll<EndlessResourceReceiver>().Single(site => site.Id == "MapPurchase");
        level.Save.Backpack.AddResource(ResourceType.Stone, 1, "test");
        level.Run(4);                                       // now the arrow leads to more stone
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position + new Vector3(1.3f, 0, 0));
        level.Run(0.3f);
        Assert.False(Visit.IsOn(Location.Instance!.PlayerCharacter!.ResourceCollector, site));
        Assert.Equal(site, Doings.Current.Site);
        level.Run(3);
        Assert.Equal(1, site.ResourceStorage.GetResource(ResourceType.Stone));
    }

    /// <summary>The pads of two bridges lie so close together that he touches both, and he comes from the wrong one.</summary>
    [Fact]
    public void OfTwoSitesThatOfHisTaskIsPaidFirst()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Temple_Bridge");
        new Player(level).Begin();
        level.Run(6);
        var (goal, other) = (Guide.Current.Bridge!, level.World.FindAll<LimitedResourceReceiver>().Single(static site => site.Id == "RedBridge_7Purchase"));
        other.Transform.Position = goal.Transform.Position - 3.5f * Vector3.UnitZ;
        level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        level.Save.Backpack.AddResource(ResourceType.Sakura, 500, "test", force: true);
        foreach (var south in (ReadOnlySpan<float>)[3, 2.4f])
        {
            level.Hero.GetComponent<NavAgent>()!.Warp(goal.Transform.Position - south * Vector3.UnitZ);
            level.Run(0.1f);
        }
        Assert.Equal((1, 1), (goal.Targets.Count, other.Targets.Count));
        Assert.True(level.World.RunUntil(() => goal.IsFull, 10));
        Assert.Equal(0, other.ResourceStorage.GetResourcesTotal());
    }

    [Fact]
    public void ASiteAsksNobodyBesideItForWhatHisTaskNeeds()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Lighthouse");
        new Player(level).Begin();
        var ship = level.World.FindAll<LimitedResourceReceiver>().Single(static site => site.Id == "ShipPurchase");
        level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        level.Save.Backpack.AddResource(ResourceType.Wood, 20, "test");
        level.Hero.GetComponent<NavAgent>()!.Warp(ship.Transform.Position + new Vector3(1.2f, 0, 0));
        level.Run(2);
        Assert.Equal((true, false), (ship.Targets.Count > 0, ship.IsTelling));
        level.Run(Intent.Insisting);
        Assert.Equal(20, level.Save.Backpack.GetResource(ResourceType.Wood));

        level.Hero.GetComponent<NavAgent>()!.Warp(ship.Transform.Position);
        level.Run(2);
        Assert.True(ship.IsTelling);
        level.Run(Intent.Insisting);
        Assert.Equal(0, level.Save.Backpack.GetResource(ResourceType.Wood));
    }

    [Fact]
    public void LandLeavesHimTheWoodThatHeShallSell()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Sell_Wood_1");
        new Player(level).Begin();
        var land = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0];
        level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        level.Save.Backpack.AddResource(ResourceType.Wood, 9, "test");
        level.Hero.GetComponent<NavAgent>()!.Warp(land.Transform.Position);
        level.Run(5);
        Assert.Equal(9, level.Save.Backpack.GetResource(ResourceType.Wood));
    }

    [Fact]
    public void NothingIsTakenFromWhoIsShownSomethingElse()
    {
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseHome");
        new Player(level).Begin();
        var (site, place) = (level.World.FindAll<LimitedResourceReceiver>().Single(site => site.Id == "Cell_11Purchase"), level.World.CreateObject("Place").Transform);
        foreach (var part in site.ResourceSets)
            level.Save.Backpack.AddResource(part.Type, site.GetLeftAmount(part.Type), "test");
        place.Position = site.Transform.Position + new Vector3(40, 0, 0);
        Assert.True(level.World.RunUntil(static () => !GameplayCamera.Instance!.IsWanted, 10));
        GameplayCamera.Instance!.FocusTarget(level.Session, place, 0, 6);
        level.Run(0.1f);
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position);
        level.Run(6);
        Assert.Equal((true, 0), (GameplayCamera.Instance.IsShowing, site.ResourceStorage.GetResourcesTotal()));
        // Back from there, he has a moment to walk on.
        Assert.True(level.World.RunUntil(static () => !GameplayCamera.Instance!.IsAway, 4));
        level.Run(2);
        Assert.Equal(0, site.ResourceStorage.GetResourcesTotal());
        Assert.True(level.World.RunUntil(() => site.IsFull, 8), "Nor does it take anything later.");
    }

    /// <summary>The monument needs wood as well, but the task card only tells the player to put its blueprint together.</summary>
    [Fact]
    public void ABridgeTakesWoodForAMonumentOnlyWhenTheHeroInsists()
    {
        const int Wood = 40;
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Build_Monument");
        new Player(level).Begin();
        level.Run(4);
        var bridge = IslandMissionsSet.Instance!.Receivers.First(static site => site is { IsFull: false } && !Guide.Counts(site) && site.ResourceSets is [{ Type: ResourceType.Sakura, Count: > Wood }]);
        level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        level.Visit(bridge.Transform);
        level.Save.Backpack.AddResource(ResourceType.Sakura, Wood, "test");
        level.Run(1.5f);
        Assert.Equal(Wood, level.Save.Backpack.GetResource(ResourceType.Sakura));
        Assert.True(level.World.RunUntil(() => level.Save.Backpack.GetResource(ResourceType.Sakura) == 0, 9), "The bridge leaves him his wood.");

        // Who has all that it costs only fetches its plan, and would come back one short.
        var monument = MissionsManager.Instance!.CurrentMission!.Condition!;
        foreach (var part in monument.WantedGoods)
            level.Save.Backpack.AddResource(part.Type, monument.GetPrice(part.Type), "test", force: true);
        var price = monument.GetPrice(ResourceType.Sakura);
        level.Hero.GetComponent<NavAgent>()!.Warp(monument.WantedSite!.Transform.Position);
        level.Run(1);
        level.Hero.GetComponent<NavAgent>()!.Warp(bridge.Transform.Position);
        level.Run(3);
        Assert.False(bridge.IsFull);
        Assert.Equal(price, level.Save.Backpack.GetResource(ResourceType.Sakura));
    }
}

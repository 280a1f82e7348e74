using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Goods that the present mission asks for, and that mills, markets and other sites therefore leave to the player.</summary>
public sealed class KeptGoodsTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void AMillTakesOnlyWhatTheTaskDoesNotAskFor()
    {
        _level.BeginTask("Build_SapphireMine");
        var price = _level.Task.GetPrice(ResourceType.Stone);
        _level.Run(8);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        _level.Save.Backpack.RemoveResource(ResourceType.Stone, int.MaxValue, "test");
        _level.Give(ResourceType.Stone, price + 5);
        var field = _level.World.FindAll<ResourceReceiver>().Find(field => field.ResourceStorage.Id == "StoneFactoryIn")!;
        _level.Warp(field.Transform.Position);
        _level.Run(2);
        Assert.Equal(price, _level.Save.Backpack.GetResource(ResourceType.Stone));
        // Who stays there means that too.
        _level.Run(8);
        Assert.True(_level.Save.Backpack.GetResource(ResourceType.Stone) < price);
    }

    [Fact]
    public void AMillTakesGoodsOnlyFromAHeroWhoStopsOnItsField()
    {
        const int Spare = 20;
        _level.BeginTask("Build_SapphireMine");
        _level.Run(8);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        _level.Give(ResourceType.Stone, _level.Task.GetPrice(ResourceType.Stone) + Spare);
        var held = _level.Save.Backpack.GetResource(ResourceType.Stone);
        var field = _level.World.FindAll<ResourceReceiver>().Find(field => field.ResourceStorage.Id == "StoneFactoryIn")!.Transform.Position;
        _level.Warp(field - 2 * Vector3.UnitX);
        _level.Walk(Key.Right, 0.8f);
        Assert.True(_level.Hero.Position.X > field.X + 1);
        // Beside the field the hero only touches its edge.
        _level.Warp(field + 1.35f * Vector3.UnitX);
        _level.Run(1);
        Assert.Equal(held, _level.Save.Backpack.GetResource(ResourceType.Stone));
        // He waits there.
        _level.Run(2);
        Assert.True(_level.Save.Backpack.GetResource(ResourceType.Stone) <= held - Spare);
    }

    [Theory]
    [InlineData("DI_53_Clear_Camp")]
    [InlineData("DI_53_Build_TeaHouse")]                    // which lacks planks, too
    public void AMillLeavesThePriceOfABridgeUntilTheHeroInsists(string mission)
    {
        _level.BeginTask(mission);
        _level.Run(8);
        var bag = _level.Save.Backpack;
        bag.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        bag.RemoveResource(ResourceType.SakuraPlank, int.MaxValue, "test");
        _level.Warp(Nearest.Factory(ResourceType.SakuraPlank)!.SceneObject.Find("In")!.Transform.Position);
        _level.Run(0.2f);
        _level.Give(ResourceType.Sakura, 6);
        _level.Run(3);
        Assert.Equal(6, bag.GetResource(ResourceType.Sakura));
        Assert.True(_level.World.RunUntil(() => bag.GetResource(ResourceType.Sakura) == 0, 10), "It takes nothing from who waits there.");
    }

    [Fact]
    public void AMillThatHasEnoughForTheTaskDoesNotPromiseToTakeMore()
    {
        _level.BeginTask("DI_51_Close_Grave_2");
        _level.Run(8);
        var (bag, field) = (_level.Save.Backpack, Nearest.Factory(ResourceType.DeadPlank)!.GetComponentInChildren<ResourceReceiver>()!);
        bag.RemoveResource(ResourceType.Deadtree, int.MaxValue, "test");
        _level.Give(ResourceType.Deadtree, _level.Task.GetPrice(ResourceType.Deadtree));
        field.ResourceStorage.AddResource(ResourceType.Deadtree, 30, force: true);
        _level.Warp(field.Transform.Position);
        _level.Run(2);
        Assert.True(IsTold("kept_for_task_key"));
        Assert.False(IsTold("kept_unless_insisting_key"));
    }

    [Fact]
    public void AnotherBridgeTakesNothingThatTheTaskAsksFor()
    {
        _level.BeginTask("DI_53_Build_TeaHouse");
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        var other = _level.World.FindAll<LimitedResourceReceiverBase>().First(static site =>
            site.ProductId.StartsWith("RedBridge", StringComparison.Ordinal) && !site.IsFull && !Guide.Counts(site) && Nearest.CanWalkTo(site.Transform.Position));
        _level.Warp(other.Transform.Position);
        _level.Run(0.2f);
        _level.Give(ResourceType.Sakura, 100);
        _level.Run(1.5f);
        Assert.Equal(100, _level.Save.Backpack.GetResource(ResourceType.Sakura));
    }

    [Fact]
    public void AnotherSiteSaysWhatItLeavesAndThenTakesIt()
    {
        _level.BeginTask("DI_54_Build_Factory");
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        var type = other.ResourceSets.Find(static part => Needs.Of(part.Type).IsAskedFor)!.Type;
        var price = _level.Task.GetPrice(type);
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(type, int.MaxValue, "test");
        _level.Warp(other.Transform.Position);
        _level.Run(0.2f);
        _level.Give(type, price);
        _level.Run(2);
        Assert.Equal(price, _level.Save.Backpack.GetResource(type));
        Assert.True(IsTold("kept_unless_insisting_key"));
        // The words stay until then, or the player would forget that he can still walk on.
        _level.Run(4);
        Assert.True(IsTold("kept_unless_insisting_key"));
        _level.Run(3);
        Assert.False(IsTold("kept_unless_insisting_key"));
        Assert.True(_level.Save.Backpack.GetResource(type) < price);
    }

    [Fact]
    public void AnotherSiteTakesNoGoodsThatWereJustGathered()
    {
        _level.BeginTask("DI_54_Build_Bell");
        var site = _level.Site;
        _level.Save.Backpack.RemoveResource(ResourceType.Grain, int.MaxValue, "test");
        _level.Run(8);
        _level.Visit(site.Transform);
        _level.Run(2);
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        _level.Warp(other.Transform.Position);
        _level.Run(0.2f);
        _level.Give(ResourceType.Grain, 15);
        _level.Run(4);
        Assert.Equal(15, _level.Save.Backpack.GetResource(ResourceType.Grain));
    }

    [Fact]
    public void AnotherSiteTakesGatheredGoodsOnlyLongAfterTheLastBlow()
    {
        _level.BeginTask("DI_54_Build_Factory");
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        var type = other.ResourceSets.Find(static part => Needs.Of(part.Type).IsAskedFor)!.Type;
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(type, int.MaxValue, "test");
        var source = Nearest.ResourceEmitter(type, includeNonReady: false)!;
        source.Transform.Position = other.Transform.Position + 1.2f * Vector3.UnitX;
        _level.Warp(other.Transform.Position);
        _level.Run(7);
        Assert.True(_level.Hero.GetComponent<ResourceCollector>()!.HasWorkedHere);
        Assert.True(_level.Save.Backpack.GetResource(type) > 0);
        Assert.Equal(0, other.ResourceStorage.GetResource(type));
        source.SceneObject.SetActive(false);
        _level.Run(10);
        Assert.True(other.ResourceStorage.GetResource(type) > 0);
    }

    [Fact]
    public void NoSiteTakesGoodsInTheMiddleOfAFight()
    {
        _level.BeginTask("DI_54_Build_Factory");
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        _level.Run(8);
        // The hero has just taken a step, and has not struck since.
        _level.Warp(other.Transform.Position);
        Doings.Current.IsInRing = true;
        _level.Run(0.1f);
        foreach (var part in other.ResourceSets)
            _level.Give(part.Type, part.Count);
        _level.Run(2);
        Assert.Equal(0, other.ResourceStorage.GetResourcesTotal());
        Doings.Current.IsInRing = false;
        _level.Run(4);
        Assert.True(other.ResourceStorage.GetResourcesTotal() > 0);
    }

    [Fact]
    public void TheStallNeverBuysGoodsForTheTask()
    {
        _level.BeginTask("Build_Forge");
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        _level.Warp(_level.World.Find<ResourceConverter>()!.Transform.Position);
        _level.Give(ResourceType.Wood, 25);
        _level.Run(20);
        Assert.Equal(25, _level.Save.Backpack.GetResource(ResourceType.Wood));
    }

    private static bool IsTold(string key) => MessageInfoFactory.Instance.ActiveProducts.Any(tip =>
        tip.GetComponentsInChildren<Text>().Any(text => text.Value.Contains(LocalizationService.Instance.GetLocalizedString(key), StringComparison.Ordinal)));
}

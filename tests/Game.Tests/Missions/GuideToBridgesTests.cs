using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What the task card and the arrow say of a bridge on the way to the mission.</summary>
public sealed class GuideToBridgesTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Theory]
    [InlineData("DI_53_Build_TeaHouse", "TeaHouse")]
    [InlineData("DI_53_Clear_Camp")]                        // where he only has to get there
    public void TheCardNamesABridgeWithItsPriceAndThenTheSiteBehindIt(string mission, string? site = null)
    {
        var number = _level.BeginTask(mission).Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!;
        var name = _level.World.Find<TaskCard>()!.SceneObject.Find("Task/Name")!.GetComponent<Text>()!;
        var missing = Guide.Current;
        var task = name.Value;
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        Assert.True(_level.World.RunUntil(() => name.Value != task || IsCounted("RedBridge_2"), 10), "The card does not speak of the bridge.");
        Assert.Contains(LocalizationService.Instance.GetLocalizedString(SiteName.KeyOf(missing.Bridge!.ProductId)), name.Value);
        _level.Run(0.1f);
        Assert.True(IsCounted(missing.Bridge.ProductId), $"The card counts {number.Value} for the bridge.");
        Assert.True(_level.World.RunUntil(() => _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.Transform.Position == _level.World.Find<HintArrow>()?.Goal), 5), "The arrow does not lead to a tree.");
        while (missing.Bridge is { } bridge)
        {
            _level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver == bridge).Purchase();
            _level.Run(1);
        }
        Assert.Equal((task, true), (name.Value, IsCounted(site)));

        bool IsCounted(string? product) => number.SceneObject.IsActiveInHierarchy ? product is not null && number.Value == $"{PriceOf(product)}" : product is null;
        static int PriceOf(string product) => GameSettings.Instance.GetProductPrice(product).Find(static part => part.Type == ResourceType.Sakura)!.Count;
    }

    [Fact]
    public void TheCardNamesABridgeAndThenCountsTheFoesBehindIt()
    {
        var count = _level.BeginTask("DI_53_Clear_Camp").Find("Counted/Value")!.GetComponent<Text>()!;
        var name = _level.World.Find<TaskCard>()!.SceneObject.Find("Task/Name")!.GetComponent<Text>()!;
        Assert.True(_level.World.RunUntil(() => name.Value.Contains(LocalizationService.Instance.GetLocalizedString("redbridge_3_name_key")), 5), $"The card says '{name.Value}'.");
        _level.World.FindAll<UnlockableByResource>().FindAll(static site => site.Receiver is { ProductId: "RedBridge_2" or "RedBridge_5" }).ForEach(static site => site.Purchase());
        Assert.True(_level.World.RunUntil(() => name.Value == LocalizationService.Instance.GetLocalizedString("di_53_clear_camp_key"), 5), $"The card says '{name.Value}'.");
        var camp = _level.Save.GetIslandEnemySet(((DestroyZoneEnemiesMissionCondition)_level.Task).ZoneEntityId);
        Assert.Equal($"0 / {camp.EnemiesCount}", count.Value);
        camp.SetEnemyKilled("Slime");
        _level.Run(0.1f);
        Assert.Equal($"1 / {camp.EnemiesCount}", count.Value);
        for (var foe = 1; foe < camp.EnemiesCount; foe++)
            camp.SetEnemyKilled($"Slime {foe}");
        _level.Run(0.1f);
        Assert.Equal($"{camp.EnemiesCount} / {camp.EnemiesCount}", count.Value);
    }

    [Theory]
    [InlineData("DI_53_Clear_Camp")]                        // it is on his way
    [InlineData("DI_53_Five_Bridges")]                      // the card counts bridges
    public void TheArrowLeadsToTreesWhenABridgeIsHalfPaid(string mission)
    {
        _level.BeginTask(mission);
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        LimitedResourceReceiverBase? bridge = null;
        Assert.True(_level.World.RunUntil(() => (bridge = _level.World.FindAll<LimitedResourceReceiverBase>().Find(IsGoal)) is not null, 10), "The arrow does not point to a bridge.");
        _level.Give(ResourceType.Sakura, 1);
        _level.Visit(bridge!.Transform);
        _level.Run(2);
        _level.Warp(Vector3.Zero);
        _level.Run(1);
        Assert.False(IsGoal(bridge));
        _level.Give(ResourceType.Sakura, bridge.GetLeftAmount(ResourceType.Sakura));
        _level.Run(1);
        Assert.True(IsGoal(bridge));

        bool IsGoal(LimitedResourceReceiverBase site) => _level.World.Find<HintArrow>() is { } arrow && arrow.Goal == site.Transform.Position;
    }

    [Fact]
    public void TheArrowLeadsOnWhenAnotherBridgeWasBuilt()
    {
        _level.BeginTask("DI_53_Clear_Camp");
        var bridges = _level.World.FindAll<UnlockableByResource>();
        Bridge("RedBridge_2").Purchase();
        var nearest = Bridge("RedBridge_3").Receiver!;
        Assert.True(_level.World.RunUntil(() => Goal() == nearest.Transform.Position, 10), "The arrow does not point to the nearest bridge.");
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        _level.Visit(nearest.Transform);
        _level.Run(2);
        _level.Warp(Vector3.Zero);
        Assert.True(_level.World.RunUntil(() => _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.Transform.Position == Goal()), 2), "The arrow does not lead to a tree.");
        Bridge("RedBridge_5").Purchase();
        Assert.True(_level.World.RunUntil(() => Enemy.ActiveEnemies.Any(foe => Vector3.Distance(foe.Transform.Position, Goal()) < 0.5f), 10), $"The arrow leads to {Goal()}.");

        UnlockableByResource Bridge(string product) => bridges.Single(site => site.Receiver?.ProductId == product);
        Vector3 Goal() => _level.World.Find<HintArrow>()?.Goal ?? default;
    }

    /// <summary>The mission counts two holes.</summary>
    [Fact]
    public void TheArrowLeadsOnWhileTheHeroStillStandsAtAHalfPaidBridge()
    {
        var bar = _level.BeginTask("DI_53_Dig_Holes");
        _level.Run(6);
        var site = Guide.Current.Bridge!;
        var part = site.ResourceSets[0];
        _level.Save.Backpack.RemoveResource(part.Type, int.MaxValue, "test");
        _level.Give(part.Type, part.Count - 10);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => site.GetLeftAmount(part.Type) == 10, 10), "It does not take what he has brought.");
        _level.Run(1.5f);
        Assert.Equal(Business.Pay, Doings.Current.Business);
        Assert.NotEqual(site.Transform.Position, _level.World.Find<HintArrow>()?.Goal);
        Assert.Equal($"{part.Count - 10}/{part.Count}", _level.Counted);
    }

    [Fact]
    public void TheArrowLeadsToNoSecondBridgeWithoutWood()
    {
        _level.BeginTask("DI_53_Clear_Camp");
        _level.World.FindAll<UnlockableByResource>().Single(static site => site.Receiver is { ProductId: "RedBridge_2" }).Purchase();
        _level.Run(6);
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        var missing = Guide.Current;
        _level.Visit(missing.Bridge!.Transform);
        _level.Run(2);
        // At the first place he fells a tree, and from then on he gathers for that bridge.
        foreach (var place in new[] { new Vector3(6, 0, -5), new Vector3(2, 0, 4.5f) })
        {
            _level.Warp(place);
            _level.Run(2);
            Assert.Equal("RedBridge_3", missing.Bridge?.ProductId);
            Assert.InRange(_level.Save.Backpack.GetResource(ResourceType.Sakura), 1, 59);
            Assert.True(IsAtTree(), $"At {place} the arrow leads to {_level.World.Find<HintArrow>()?.Goal}.");
        }

        bool IsAtTree() => _level.World.Find<HintArrow>() is { } arrow && _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.Transform.Position == arrow.Goal);
    }
}

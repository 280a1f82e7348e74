using System.Globalization;

namespace Tidemark.Game.Tests;

/// <summary>What the task card counts of the price that the player gathers for.</summary>
public sealed class TaskCardPriceTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void TheCardCountsWhatThePlayerHasForASiteAndThenSendsHimThere()
    {
        var bar = _level.BeginTask("Dynamic-PurchaseCell-Cell_03");
        var price = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0].ResourceSets;
        Assert.Equal($"{price[0].Count}", _level.Counted);
        Assert.False(bar.Find("Go")!.IsActive);

        // Half a bag is no reason to go yet.
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, price[0].Count);
        _level.Give(price[0].Type, price[0].Count - 1);
        Assert.Equal($"{price[0].Count - 1}/{price[0].Count}", _level.Counted);
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        foreach (var part in price)
            _level.Give(part.Type, part.Count);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void TheCardCountsGoodsThatAreAlreadyPaid()
    {
        var number = _level.BeginTask("Dynamic-PurchaseCell-Cell_03").Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!;
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0];
        var part = site.ResourceSets[0];
        _level.Save.Backpack.RemoveResource(part.Type, int.MaxValue, "test");
        site.ResourceStorage.AddResource(part.Type, 7);
        _level.Give(part.Type, 4);
        Assert.Equal($"11/{part.Count}", number.Value);
        _level.Save.Backpack.RemoveResource(part.Type, 4, "test");
        _level.Run(0.1f);
        Assert.Equal($"7/{part.Count}", number.Value);
    }

    [Theory]
    [InlineData("Open_HomeRaft")]                           // stands at home
    [InlineData("Get_Map_1")]                               // is no building
    public void TheCardAlsoCountsThePriceOfARaftAndOfAMap(string mission)
    {
        var bar = _level.BeginTask(mission);
        var price = _level.Task.WantedGoods;
        _level.Save.Backpack.Clear();
        _level.Save.Backpack.ResourcesLimit = 500;
        _level.Give(price[0].Type, 10);
        Assert.Equal($"10/{price[0].Count}", _level.Counted);
        foreach (var part in price)
            _level.Give(part.Type, part.Count);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void TheCardCountsTheCoinsForAnUpgrade()
    {
        var bar = _level.BeginTask("Upgrade_Bag_2");
        _level.Save.SetMoney(0, "test");
        _level.Run(0.1f);
        Assert.True(bar.Find("Lacking/Kind 1/Number")!.IsActive);
        _level.Save.SetMoney(500, "test");
        _level.Run(0.1f);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Theory]
    [InlineData("Upgrade_Bag_2", ResourceType.Money)]
    [InlineData("Dynamic-PurchaseCell-Cell_01", ResourceType.Wood)]
    public void TheCardsBarShowsTheSameAsItsOnlyNumber(string mission, ResourceType type)
    {
        var bar = _level.BeginTask(mission);
        _level.Save.SetMoney(0, "test");
        _level.Save.Backpack.RemoveResource(type, int.MaxValue, "test");
        _level.Run(0.5f);
        var (number, fill) = (bar.Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!, bar.GetComponent<UIProgressBar>()!);
        Assert.Equal(0, fill.Progress);
        var price = int.Parse(number.Value, CultureInfo.InvariantCulture);
        if (type == ResourceType.Money)
            _level.Save.SetMoney(price / 2, "test");
        else
            _level.Give(type, price / 2);
        _level.Run(0.5f);
        Assert.Equal($"{price / 2}/{price}", number.Value);
        Assert.Equal((float)(price / 2) / price, fill.Progress, 0.01f);
    }

    [Fact]
    public void TheCardsBarStaysFilledWhenThePlayerPaysAPart()
    {
        var bar = _level.BeginTask("DI_53_Temple_Bridge");
        while (Guide.Current is { Bridge: { } bridge })
        {
            _level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver == bridge).Purchase();
            _level.Run(1);
        }
        var site = _level.Site;
        var part = site.ResourceSets[0];
        _level.Save.Backpack.RemoveResource(part.Type, int.MaxValue, "test");
        _level.Give(part.Type, part.Count / 2);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => site.GetLeftAmount(part.Type) == part.Count - part.Count / 2, 10), "It does not take what he has brought.");
        _level.Run(1);
        var fill = MathF.Max(bar.GetComponent<UIProgressBar>()!.Progress, bar.GetComponentInChildren<BegunFill>()!.GetComponent<Image>()!.Amount);
        Assert.Equal(0.5f, fill, 0.02f);
    }

    [Fact]
    public void TheCardShowsNoPriceOfAPaidSiteWhenItSendsThePlayerHome()
    {
        var bar = _level.BeginTask("DI_53_Raise_Pagoda");
        Assert.True(bar.Find("Lacking")!.IsActive);
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_S1")[0];
        Assert.True(_level.World.RunUntil(() => site.SceneObject.IsActiveInHierarchy, 10), "The site does not come.");
        site.Unlock();
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => _level.World.Find<TaskCard>()!.IsTurned, 10), "The reward does not come.");
        _level.Run(0.5f);
        _level.World.Ui.Click(_level.Session.SceneObject.Find("Task/Reward")!.GetComponent<LoomButton>()!);
        Assert.True(_level.World.RunUntil(() => bar.IsActiveInHierarchy, 10), "Nothing sends him home.");
        _level.Run(0.1f);
        Assert.False(bar.Find("Lacking")!.IsActive);
        // The ship leads on to the next island first.
        Assert.Contains(_level.World.Find<TaskCard>()!.GetComponentsInChildren<LocalizedTextModule>(), static text => text.Key == "set_sail_here_key");
    }

    [Fact]
    public void ATipAtASiteNamesWhatIsStillMissingWhenTheRestHasCome()
    {
        _level.BeginTask("DI_53_Build_Factory");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("SakuraFactory")[0];
        Assert.True(_level.World.RunUntil(() => site.SceneObject.IsActiveInHierarchy, 10), "The site does not come.");
        _level.Save.Backpack.RemoveResource(ResourceType.Stone, int.MaxValue, "test");
        _level.Give(ResourceType.Sakura, 10);
        _level.ClearSight(site, ResourceType.Stone);
        _level.ClearSight(site, ResourceType.Sakura);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => Shows(ResourceType.Stone), 5), "No tip tells of the stone.");
        _level.Give(ResourceType.Stone, site.GetLeftAmount(ResourceType.Stone));
        Assert.True(_level.World.RunUntil(() => Shows(ResourceType.Sakura) && !Shows(ResourceType.Stone), 10), "The tip still tells of the stone.");

        bool Shows(ResourceType type) => MessageInfoFactory.Instance.ActiveProducts.Any(tip => tip.GetComponentsInChildren<Image>().Any(image => image.Sprite == GameSettings.Instance.GetResourceIcon(type)));
    }
}

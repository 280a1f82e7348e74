using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class MarketTests
{
    private static PlayedIsland Visit(params (ResourceType Type, int Amount)[] goods)
    {
        var island = new PlayedIsland("");
        LoneScene.Prepare();
        foreach (var (type, amount) in goods)
            island.Carry(type, amount);
        island.World.Tick();
        return island;
    }

    private static ShopScreen Open(PlayedIsland island, ShopScreen.Parameters parameters)
    {
        ShopScreen.Show(parameters);
        island.Run(0.5f);
        return UIScreenLayout.FindScreen<ShopScreen>()!;
    }

    [Fact]
    public void AClickOnTheCardBesideTheCounterServesWhoStillStandsThere()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Upgrade_Pickaxe_3");
        level.Save.IsMultiConverterEnabled = true;
        new Player(level).Begin();
        var counter = level.World.Find<ShopScreenTrigger>()!;
        level.Visit(counter.Transform);
        level.Run(1);
        UIScreenLayout.FindScreen<ShopScreen>()!.Close();
        var card = counter.GetComponentInChildren<CounterCard>()!;
        Assert.True(level.World.RunUntil(() => UIScreenLayout.Screens.Count == 0 && card.GetComponent<Group>()!.Alpha > 0.9f, 10), "The card stays away.");
        var place = level.World.Find<IGameplayCamera>()!.Camera.WorldToScreen(card.Transform.Position);
        var onCard = new Vector2(place.X - 10, place.Y);
        var ui = level.World.Ui;
        // A pull at the stick that ends on the card steers the hero, and is no click.
        ui.Press(Joystick.Instance!, onCard - new Vector2(0, 150));
        ui.DragTo(onCard);
        ui.Release();
        Assert.False(UIScreenLayout.IsOpen<ShopScreen>());
        ui.Press(Joystick.Instance!, onCard);
        ui.Release();
        level.Run(1);
        Assert.True(UIScreenLayout.IsOpen<ShopScreen>());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(30, true)]
    public void WhoHasJustBuiltItIsServedOnlyIfHeHasSomethingToSpare(int oranges, bool isServed)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Upgrade_Pickaxe_3");
        level.Save.IsMultiConverterEnabled = true;
        new Player(level).Begin();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Orange, oranges, "test");
        Moments.Current.Begin(MomentRank.Built, 1);
        var counter = level.World.Find<ShopScreenTrigger>()!;
        level.Visit(counter.Transform);
        level.Run(9);
        Assert.Equal(isServed, UIScreenLayout.IsOpen<ShopScreen>());
        // Its card would call him in vain.
        Assert.Equal(isServed, counter.GetComponentInChildren<CounterCard>()!.GetComponent<Group>()!.Alpha > 0.9f);
    }

    [Theory]
    [InlineData(25, 5, 25, 1, 5)]           // a whole batch
    [InlineData(20, 3, 10, 1, 6)]
    [InlineData(20, 3, 10, 2, 3)]
    [InlineData(27, 3, 10, 1, 8)]
    [InlineData(3, 1, 3, 1, 1)]
    [InlineData(12, 1, 1, 1.2f, 10)]
    [InlineData(3, 3, 10, 1, 0)]
    [InlineData(2_000_000_000, 9, 1, 1, int.MaxValue)]
    public void WholeBatchesBringTheirPrice(int units, int price, int batch, float factor, int money) =>
        Assert.Equal(money, new ShopRate(price, batch, factor).GetMoney(units));

    [Fact]
    public void TheSliderChoosesHowMuchIsSold()
    {
        using var island = Visit((ResourceType.Wood, 20), (ResourceType.Stone, 5));
        var screen = Open(island, new ShopScreen.Parameters());
        var wood = screen.GetComponentInChildren<ShopElement>()!;
        wood.GetComponentInChildren<Slider>()!.Value = 0.5f;
        island.World.Ui.Click(wood.GetComponentInChildren<LoomButton>()!);
        Assert.Equal((10, 10, 10), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Money), wood.ValueToSell));

        // With everything sold the market has nothing more to say.
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Side/SellAll")!.GetComponent<LoomButton>()!);
        Assert.Equal((0, 0, 30), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Stone), island.Bag(ResourceType.Money)));
        Assert.Equal(0, wood.GetComponentInChildren<Slider>()!.Value);
        island.Run(1.2f);
        Assert.Empty(UIScreenLayout.Screens);
    }

    /// <summary>The hero may stand between the counter and a tree, and fell that while he sells.</summary>
    [Fact]
    public void WhatComesInMeanwhileIsSoldToo()
    {
        using var island = Visit((ResourceType.Wood, 20));
        var screen = Open(island, new ShopScreen.Parameters());
        island.Carry(ResourceType.Wood, 4);
        island.Carry(ResourceType.Stone, 5);
        island.Run(0.1f);
        Assert.Equal([24, 5], screen.GetComponentsInChildren<ShopElement>().Select(element => element.ValueToSell));
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Side/SellAll")!.GetComponent<LoomButton>()!);
        Assert.Equal((0, 0, 34), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Stone), island.Bag(ResourceType.Money)));
    }

    [Fact]
    public void NobodySellsForNothing()
    {
        using var island = Visit((ResourceType.Wood, 1));
        var screen = Open(island, new ShopScreen.Parameters(IsBlackMarket: true));
        island.World.Ui.Click(screen.GetComponentInChildren<ShopElement>()!.GetComponentInChildren<LoomButton>()!);
        Assert.Equal((1, 0), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Money)));
        Assert.False(screen.GetComponentInChildren<ShopElement>()!.IsSold);
    }
}

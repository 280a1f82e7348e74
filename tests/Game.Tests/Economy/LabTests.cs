namespace Tidemark.Game.Tests;

public sealed class LabTests
{
    private const string Mission = "Buy_Blueprint_StoneFactory";

    [Fact]
    public void ABlueprintIsPaidOnceAndThenTheLabCloses()
    {
        using var island = Visit(Mission);
        island.Carry(ResourceType.Gold, 20);
        var screen = Open(island);
        Assert.Equal([TrackItemView.State.Unlocked, TrackItemView.State.Locked], screen.Items.Select(item => item.ActiveState));
        var price = screen.Items[0].SceneObject.Find("Open/Offer/Pay")!.GetComponent<LoomButton>()!;
        island.World.Ui.Click(price);
        price.Tap();
        island.Run(0.1f);
        price.Tap();
        Assert.True(island.Save.IsProductBlueprintPurchased("StoneFactory"));
        Assert.Equal(16, island.Bag(ResourceType.Gold));
        island.Run(1);
        Assert.True(screen.SceneObject.Find("Bought")!.IsActive);
        island.Run(5);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void WithoutGoldNothingIsSoldAndTheHintShowsWhereItIsFound()
    {
        using var island = Visit(Mission);
        var screen = Open(island);
        island.World.Ui.Click(screen.Items[0].SceneObject.Find("Open/Offer/Pay")!.GetComponent<LoomButton>()!);
        island.Run(1);
        Assert.False(island.Save.IsProductBlueprintPurchased("StoneFactory"));
        Assert.NotNull(UIScreenLayout.FindScreen<ResourcesHintScreen>());
    }

    [Theory]
    [InlineData("", "Locked Locked")]
    [InlineData("Buy_Blueprint_Armory", "None Unlocked")]
    public void OnlyThePresentMissionPutsABlueprintOnOffer(string mission, string states)
    {
        using var island = Visit(mission);
        Assert.Equal(states, string.Join(' ', Open(island).Items.Select(item => item.ActiveState)));
    }

    [Theory]
    [InlineData("StoneFactory", true)]
    [InlineData("StoneFactory Armory", false)]
    public void ItsDoorOpensToWhoStopsOnTheMatUntilAllIsSold(string sold, bool opens)
    {
        using var island = Visit(Mission, """
            /Buttons: { Canvas:, /Pools: { prefab: SettlementHudPools } }
            /Desk: { prefab: BuildingTalk, SettlementResearchLabTrigger: { type: ResearchLab, blueprints: ~/Plans/*, anchor: . } }
            /Door: { prefab: DoorMat, position: 0 -2.6, ResearchLabScreenTrigger: ~/Desk }
            """);
        foreach (var plan in sold.Split(' '))
            island.Save.PurchaseBlueprintProduct(plan);
        island.WalkTo(0, -2.6f);
        island.Run(2);
        Assert.Equal(opens, UIScreenLayout.FindScreen<ResearchLabScreen>() is not null);
    }

    /// <summary>The player has bought his first plan, closed the screen and stays on the mat, where his next mission begins.</summary>
    [Fact]
    public void ItOpensAgainToWhoGetsHisNextTaskThere()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Buy_Blueprint_GoldFactory");
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        Assert.True(player.Stand(UIScreenLayout.IsOpen<ResearchLabScreen>, 8));
        level.Run(1);
        UIScreenLayout.FindScreen<ResearchLabScreen>()!.Close();
        level.Run(1);
        Assert.False(player.Stand(UIScreenLayout.IsOpen<ResearchLabScreen>, 8));
    }

    [Fact]
    public void WhatWasLeftBehindComesInWithoutHavingAnythingToHide()
    {
        using var island = Visit("Buy_Blueprint_Armory");
        var screen = Open(island);
        island.Save.CurrentTutorial = Mission;
        island.Save.PurchaseBlueprintProduct("Armory");
        island.Run(5);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void AMonumentTakesFourFossilsAndGoldOnce()
    {
        using var island = Visit("", "/Healing: { MonumentLink: Healing }\n/Sword: { MonumentLink: SwordInStone }\n");
        foreach (var fossil in (ReadOnlySpan<ResourceType>)[ResourceType.FossilDagger1, ResourceType.FossilDagger2, ResourceType.FossilDagger3, ResourceType.FossilDagger4])
            island.Carry(fossil, 2);
        island.Carry(ResourceType.Gold, 25);
        MonumentBlueprintScreen.Show(new MonumentBlueprintScreen.Parameters(island.World.FindAll<MonumentLink>()));
        island.Run(1);
        var screen = UIScreenLayout.FindScreen<MonumentBlueprintScreen>()!;
        // The first time it explains itself.
        island.World.Ui.Click(screen.SceneObject.Find("Hint/Card/Ok")!.GetComponent<LoomButton>()!);
        island.Run(0.5f);
        Assert.True(island.Save.MuseumTutorialWasShown);
        // What can be made comes first.
        Assert.Equal(MonumentType.SwordInStone, screen.SelectedItem!.Description.MonumentType);
        var craft = screen.SceneObject.Find("Panel/Content/Craft")!.GetComponent<LoomButton>()!;
        var back = screen.SceneObject.Find("Panel/Content/Left")!;
        Assert.True(back.IsActive);
        island.World.Ui.Click(craft);
        // Until it has led him to the monument's place no page can be turned.
        Assert.False(back.IsActive);
        craft.Tap();
        island.Run(0.5f);
        craft.Tap();
        Assert.False(screen.SelectedItem.Description.TryCraftBlueprint(null));
        Assert.Equal((15, 1, 4), (island.Bag(ResourceType.Gold), island.Bag(ResourceType.FossilDagger1), island.Save.UsedFossils.Count));
        Assert.True(island.Save.IsProductBlueprintPurchased("SwordInStone_Monument"));
        island.Run(4);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void TheNewMuseumIsSeenThenItsScreenAndThenItSpeaks()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Museum");
        new Player(level).Begin();
        level.Run(8);
        var site = level.World.FindAll<LimitedResourceReceiver>().Single(static site => site.ProductId == "SettlementMuseum");
        level.Visit(site.Transform);
        site.Unlock();
        Assert.False(level.World.RunUntil(static () => !UIScreenLayout.IsClear || IsSpeaking, 2.5f));
        Assert.True(level.World.RunUntil(UIScreenLayout.IsOpen<MonumentBlueprintScreen>, 1));
        Assert.False(level.World.RunUntil(static () => IsSpeaking, 5));
        UIScreenLayout.FindScreen<MonumentBlueprintScreen>()!.Close();
        Assert.True(level.World.RunUntil(static () => IsSpeaking, 1));
    }

    /// <summary>The player puts the monument together before he has taken the reward for the museum, with which the sites of monuments come.</summary>
    [Fact]
    public void TheCameraShowsWhereAMonumentWillStandThoughItsPlaceIsStillToCome()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Museum");
        new Player(level).Begin();
        // First it shows the museum's place.
        level.Run(8);
        var link = level.World.FindAll<MonumentLink>(includeInactive: true).Single(static link => link.MonumentType == MonumentType.Healing);
        Assert.False(link.SceneObject.IsActiveInHierarchy);
        link.TryShowMonument();
        Assert.True(level.World.RunUntil(() => GameplayCamera.Instance!.IsAway && GameplayCamera.Instance.IsInPicture(link.Transform.Position), 5));
    }

    [Fact]
    public void WhoClosesTheMuseumInTheMiddleOfTheJoySeesThePlaceAllTheSame()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dig_Fossils_1");
        new Player(level).Begin();
        level.Run(8);
        level.Save.MuseumTutorialWasShown = true;
        foreach (var part in (ReadOnlySpan<ResourceType>)[ResourceType.FossilHeart1, ResourceType.FossilHeart2, ResourceType.FossilHeart3, ResourceType.FossilHeart4, ResourceType.Gold])
            level.Save.AddResource(ResourceStorage.PlayerStorageName, part, 10, "test", force: true);
        MonumentBlueprintScreen.Show(new MonumentBlueprintScreen.Parameters(level.World.FindAll<MonumentLink>()));
        level.Run(1);
        var screen = UIScreenLayout.FindScreen<MonumentBlueprintScreen>()!;
        var place = screen.SelectedItem!.Link.Transform.Position;
        level.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Craft")!.GetComponent<LoomButton>()!);
        level.Run(1);
        screen.Close();
        Assert.True(level.World.RunUntil(() => GameplayCamera.Instance!.IsAway && GameplayCamera.Instance.IsInPicture(place), 5));
    }

    [Fact]
    public void ADeskThatHasNothingMoreToOfferTakesItsButtonAway()
    {
        using var island = Visit("", """
            /Buttons: { Canvas:, /Pools: { prefab: SettlementHudPools } }
            /Healing: { MonumentLink: Healing }
            /Desk: { prefab: BuildingTalk, SettlementMuseumTrigger: { type: Museum, monumentLinks: ~/Healing, anchor: . } }
            """);
        island.WalkTo(0, -3);
        island.Run(0.5f);
        Assert.Single(island.World.FindAll<SettlementControlButton>());
        island.Save.PurchaseBlueprintProduct("Healing_Monument");
        island.Run(1);
        Assert.Empty(island.World.FindAll<SettlementControlButton>());
    }

    [Fact]
    public void AMissingFossilCostsNothing()
    {
        using var island = Visit("", "/Healing: { MonumentLink: Healing }\n");
        island.Carry(ResourceType.FossilHeart1, 1);
        island.Carry(ResourceType.Gold, 25);
        var monument = GameSettings.Instance.MonumentBlueprintDescriptions.First(description => description.MonumentType == MonumentType.Healing);
        Assert.False(monument.TryCraftBlueprint(null));
        Assert.Equal((25, 1), (island.Bag(ResourceType.Gold), island.Bag(ResourceType.FossilHeart1)));
    }

    [Fact]
    public void AGemMineGetsBetterStepByStep()
    {
        using var island = Visit("");
        island.Carry(ResourceType.Scroll, 20);
        GemsMineUpgradeScreen.Show();
        island.Run(1);
        var screen = UIScreenLayout.FindScreen<GemsMineUpgradeScreen>()!;
        screen.TabButton(ResourceType.Sapphire);
        var speed = screen.GetComponentsInChildren<GemsMineUpgradeView>().Find(view => view.UpgradeType == UpgradeMineType.Speed)!;
        var pay = speed.SceneObject.Find("Pay")!.GetComponent<LoomButton>()!;
        for (var i = 0; i < 5; i++)
        {
            pay.Tap();
            island.Run(0.4f);
        }
        // 2, 5 and 10 scrolls; then there is nothing better.
        Assert.Equal((3, 3), (island.Save.SpecialMineSpeed.GetLevelIndex(ResourceType.Sapphire), island.Bag(ResourceType.Scroll)));
        Assert.Equal(0, island.Save.SpecialMineSpeed.GetLevelIndex(ResourceType.Crystal));
        Assert.Equal("<color=#f84a58>The best there is</color>", speed.SceneObject.Find("Note")!.GetComponent<Text>()!.Value);
    }

    private static bool IsSpeaking => MessageFactory.Instance.ActiveProducts.Count > 0;

    private static PlayedIsland Visit(string mission, string scene = "")
    {
        var island = new PlayedIsland("/Plans: { prefab: ResearchLabPlans }\n" + scene);
        LoneScene.Prepare();
        island.Save.CurrentTutorial = mission;
        island.World.Tick();
        return island;
    }

    private static ResearchLabScreen Open(PlayedIsland island)
    {
        ResearchLabScreen.Show(new ResearchLabScreen.Parameters(island.World.FindAll<SettlementResearchLabBlueprint>()));
        island.Run(1);
        return UIScreenLayout.FindScreen<ResearchLabScreen>()!;
    }
}

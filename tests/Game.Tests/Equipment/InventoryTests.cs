using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class InventoryTests
{
    /// <summary>The goods that are seen, from the first cell on.</summary>
    private static List<InventoryElement> Cells(Component screen) => [.. screen.GetComponentsInChildren<InventoryElement>()];

    private static InventoryElement Cell(Component screen, ResourceType type) => Cells(screen).Find(cell => cell.ResourceType == type)!;

    private static void Choose(Component screen, ResourceType type) => screen.World.Ui.Click(Cell(screen, type).GetComponentInChildren<LoomButton>()!);

    private static T Open<T>(PlayedIsland island, Action show) where T : class
    {
        show();
        island.World.Run(0.5f);
        return UIScreenLayout.FindScreen<T>()!;
    }

    private static PlayedIsland Visit(string scene)
    {
        var island = new PlayedIsland(scene);
        LoneScene.Prepare();
        island.World.Tick();
        return island;
    }

    [Fact]
    public void TheScreenShowsTheBackpackThatHeWears()
    {
        using var island = Visit("");
        island.Save.PlayerCharacterBackpack = BackpackType.Unicorn;
        var screen = Open<InventoryScreen>(island, () => InventoryScreen.Show());
        Assert.Same(GameSettings.Instance.GetBackPackOfferIcon(BackpackType.Unicorn), screen.SceneObject.Find("Panel/Content/Bag/Picture")!.GetComponent<Image>()!.Sprite);
    }

    [Theory]
    [InlineData("wooden_shield", ItemRarity.Rare, 1, "wooden_shield", ItemRarity.Rare, 3, "0.75", "0.77")]
    [InlineData("mantle_red", ItemRarity.Common, 2, "mantle_green", ItemRarity.Epic, 1, "6.1", "6.6")]
    [InlineData("deep_pouch", ItemRarity.Common, 2, "deep_pouch", ItemRarity.Common, 4, "30", "31")]
    [InlineData("iron_armor", ItemRarity.Common, 2, "leather_armor", ItemRarity.Epic, 9, "35.7", "36")]
    public void TheBetterPieceShowsTheLargerNumber(string worse, ItemRarity rarity, int level, string better, ItemRarity betterRarity, int betterLevel, string less, string more)
    {
        using var island = Visit("");
        var (one, other) = (new EquipmentItem(worse, rarity, level), new EquipmentItem(better, betterRarity, betterLevel));
        Assert.Equal((less, more), (Read(one), Read(other)));
        Assert.True(other.CompareStatsTo(one) > 0 && one.CompareStatsTo(other) < 0);

        static string Read(EquipmentItem item) => GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID)!.Boosts[0].ToRoundedString(item.Rarity, item.Level);
    }

    [Fact]
    public void ThePlayerThrowsAwayWhatHeChooses()
    {
        using var island = Visit("/Ground: { Ground: Lawn, NavSurface: }");
        island.Get<NavSurface>("Ground").Build();
        island.WalkTo(23, 0);           // near a shore, up to which a throw would be pushed back
        island.Carry(ResourceType.Wood, 9);
        island.Carry(ResourceType.Stone, 4);
        island.Carry(ResourceType.Map, 1);
        island.Carry(ResourceType.Gold, 5);
        var screen = Open<InventoryScreen>(island, () => InventoryScreen.Show());
        Assert.Equal([ResourceType.Wood, ResourceType.Stone, ResourceType.None], Cells(screen).ConvertAll(cell => cell.ResourceType)[..3]);
        Assert.Equal(16, Cells(screen).Count);

        var drop = screen.SceneObject.Find("Panel/Content/Drop")!.GetComponent<LoomButton>()!;
        island.World.Ui.Click(drop);
        Assert.Equal((9, 4), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Stone)));
        island.World.Run(2);

        Choose(screen, ResourceType.Wood);
        Assert.True(Cell(screen, ResourceType.Wood).IsChosen);
        // A helper brings something just then.
        island.Carry(ResourceType.Stone, 1);
        island.World.Ui.Click(drop);
        Assert.Equal((0, 5), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Stone)));
        var dropped = island.World.FindAll<Resource>().Where(pickup => pickup.Type == ResourceType.Wood).ToList();
        Assert.Equal(9, dropped.Sum(pickup => pickup.Amount));
        Assert.All(dropped, pickup => Assert.True(Vector3.Distance(pickup.Transform.Position, island.Hero.Transform.Position) > 3));

        // With the bag empty there is nothing left to see, also while the game waits because of a foe.
        island.World.Clock.Pause(this);
        Choose(screen, ResourceType.Stone);
        island.World.Ui.Click(drop);
        Assert.False(drop.CanBeUsed);
        island.World.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void WhatLiesAtHisFeetDoesNotFillTheRoomThatHeMade()
    {
        using var island = Visit("/Ground: { Ground: Lawn, NavSurface: }");
        island.Get<NavSurface>("Ground").Build();
        island.WalkTo(0, 0);
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        island.Carry(ResourceType.Wood, 9);
        island.Carry(ResourceType.Stone, 1);
        foreach (var type in (ReadOnlySpan<ResourceType>)[ResourceType.Wood, ResourceType.Meat])
            Resource.Create(type, island.Hero.Transform.Position, 4, ResourceBehaviourType.Owed, "test");
        island.Run(3);
        Assert.Equal((9, 0), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Meat)));

        var screen = Open<InventoryScreen>(island, () => InventoryScreen.Show());
        Choose(screen, ResourceType.Wood);
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Drop")!.GetComponent<LoomButton>()!);
        island.Run(3);
        Assert.Equal((0, 4), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Meat)));
        Assert.Equal(13, island.World.FindAll<Resource>().Where(pickup => pickup.Type == ResourceType.Wood).Sum(pickup => pickup.Amount));
    }

    [Theory]
    [InlineData(0, -20)]
    [InlineData(-20, -20)]
    public void WhatIsThrownAwayDoesNotLieOnHisWay(float x, float z)
    {
        var goal = new Vector3(x, 0, z);
        using var island = ThrowWoodAway("", () => HintArrow.Create(goal));
        Assert.All(island.World.FindAll<Resource>(), pickup => Assert.True(Vector3.Dot(pickup.Transform.Position, Vector3.Normalize(goal)) < 2));
    }

    [Theory]
    [InlineData("/Palm: { prefab: Palm, at: [0 -7, 0 7, -7 0] }")]
    [InlineData("/House: { NavObstacle: { size: 3 1 3 }, at: [-2.5 -7, 2.5 -7, -2.5 7, 2.5 7, -7 -2.5, -7 2.5] }")]
    public void NorWhereHeGathersOrBetweenHouses(string scene)
    {
        using var island = ThrowWoodAway(scene);
        Assert.All(island.World.FindAll<Resource>(), pickup => Assert.True(pickup.Transform.Position.X > 3));
    }

    [Fact]
    public void WhatIsThrownAwayComesBackOnlyToWhoStopsAtIt()
    {
        using var island = ThrowWoodAway("");
        var logs = island.World.FindAll<Resource>();
        var (x, z) = (logs.Average(log => log.Transform.Position.X), logs.Average(log => log.Transform.Position.Z));
        for (var step = -4f; step < 4; step += 0.1f)
            island.WalkTo(x + step, z);
        island.Run(3);
        Assert.Equal(0, island.Bag(ResourceType.Wood));

        island.WalkTo(x, z);
        island.Run(2);
        Assert.Equal(9, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void NorDoesWhatHeHadLeftLyingFollowHim()
    {
        using var island = ThrowWoodAway("", () => Resource.CreateSet(ResourceType.Wood, new Vector3(9, 0, 0), 3, ResourceBehaviourType.Default, "test"));
        island.Run(15);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
        Assert.Equal(12, island.World.FindAll<Resource>().Sum(pickup => pickup.Amount));
    }

    [Fact]
    public void NorDoesItComeBackToWhoWorksBesideIt()
    {
        using var island = Visit("/Palm: { prefab: Palm }");
        Resource.CreateSet(ResourceType.Stone, new Vector3(0, 0, -1.5f), 3, ResourceBehaviourType.ThrownAway, "test");
        island.Run(2);
        island.WalkTo(0, -1.5f);
        island.Run(6);
        Assert.NotEqual(0, island.Bag(ResourceType.Wood));
        Assert.Equal(0, island.Bag(ResourceType.Stone));
    }

    private static PlayedIsland ThrowWoodAway(string scene, Action? prepare = null)
    {
        var island = Visit($"/Ground: {{ Ground: Lawn, NavSurface: }}\n{scene}");
        island.Get<NavSurface>("Ground").Build();
        island.Carry(ResourceType.Wood, 9);
        prepare?.Invoke();
        var screen = Open<InventoryScreen>(island, () => InventoryScreen.Show());
        Choose(screen, ResourceType.Wood);
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Drop")!.GetComponent<LoomButton>()!);
        island.World.Run(1);
        Assert.NotEmpty(island.World.FindAll<Resource>());
        return island;
    }

    [Fact]
    public void FindsHaveATabOfTheirOwnWhichTellsWhatTheyAreAndCannotBeThrownAway()
    {
        using var island = Visit("");
        island.Carry(ResourceType.Wood, 9);
        island.Carry(ResourceType.FossilColumn4, 1);
        var screen = Open<InventoryScreen>(island, () => InventoryScreen.Show());
        var list = screen.GetComponentInChildren<ScrollView>()!;
        list.NormalizedPosition = Vector2.Zero;
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Tabs/Finds")!.GetComponent<LoomButton>()!);
        Assert.Equal([ResourceType.FossilColumn4, ResourceType.None], Cells(screen).ConvertAll(cell => cell.ResourceType)[..2]);
        Assert.Equal(20, Cells(screen).Count);
        Assert.True(list.Shows(Cells(screen)[0].GetComponent<Box>()!));
        Assert.False(screen.SceneObject.Find("Panel/Content/Drop")!.IsActive);
        Choose(screen, ResourceType.FossilColumn4);
        Assert.False(Cell(screen, ResourceType.FossilColumn4).IsChosen);
        var texts = LocalizationService.Instance;
        Assert.Equal(texts.GetLocalizedString("fossilcolumn_name_key"), Cells(screen)[0].SceneObject.Find("Goods/Name")!.GetComponent<Text>()!.Value);
        Assert.Contains(island.World.Find<CommonAlert>()!.GetComponentsInChildren<Text>(), text => text.Value == texts.GetLocalizedString("fossilcommon_first_time_found_key"));
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Tabs/Goods")!.GetComponent<LoomButton>()!);
        island.Run(1);
        Assert.Null(island.World.Find<CommonAlert>());
    }

    [Fact]
    public void FossilsThatBelongTogetherShareANameOfTheirOwn()
    {
        using var island = Visit("");
        var fossils = Enum.GetValues<ResourceType>().Where(ResourceHelper.IsFossil).Distinct().ToLookup(type => GameSettings.Instance.GetResourceNameKey(type));
        Assert.Equal(GameSettings.Instance.MonumentBlueprintDescriptions.Count, fossils.Count);
        foreach (var monument in GameSettings.Instance.MonumentBlueprintDescriptions)
        {
            var parts = GameSettings.Instance.GetProductPrice(monument.BlueprintProductId).ConvertAll(part => part.Type);
            var name = GameSettings.Instance.GetResourceNameKey(parts[0]);
            Assert.Equal(parts, fossils[name]);
            Assert.True(LocalizationService.Instance.HasLocalizedString(name), name);
        }
    }

    [Fact]
    public void TheChestTakesWhatFitsAndGivesItBack()
    {
        using var island = Visit("/Chest: { prefab: PlayerContainer }");
        island.Carry(ResourceType.Wood, 20);
        island.Carry(ResourceType.Stone, 6);
        island.WalkTo(0, -1.5f);
        island.Save.SetResourcesLimit(ResourceStorage.ContainerStorageName, 25);
        island.World.Run(0.5f);
        var screen = UIScreenLayout.FindScreen<ContainerScreen>()!;
        var move = screen.SceneObject.Find("Panel/Content/Move")!.GetComponent<LoomButton>()!;

        Choose(screen, ResourceType.Wood);
        Choose(screen, ResourceType.Stone);
        Assert.False(Cell(screen, ResourceType.Stone).IsChosen);
        island.World.Run(2);
        island.World.Ui.Click(move);
        Assert.Equal((0, 20), (island.Bag(ResourceType.Wood), island.Save.GetResource(ResourceStorage.ContainerStorageName, ResourceType.Wood)));

        // Both pages follow their storages however often they are turned.
        foreach (var tab in (string[])["Chest", "Bag", "Chest"])
            island.World.Ui.Click(screen.SceneObject.Find($"Panel/Content/Tabs/{tab}")!.GetComponent<LoomButton>()!);
        island.Save.AddResource(ResourceStorage.ContainerStorageName, ResourceType.Fish, 2, "test");
        Choose(screen, ResourceType.Fish);
        island.World.Ui.Click(move);
        Assert.Equal(2, island.Bag(ResourceType.Fish));
        // Nobody is asked to choose where nothing is left.
        Choose(screen, ResourceType.Wood);
        island.World.Ui.Click(move);
        Assert.False(move.CanBeUsed);
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Tabs/Bag")!.GetComponent<LoomButton>()!);
        Assert.True(move.CanBeUsed);

        island.WalkTo(20, 0);
        island.World.Run(0.5f);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData(ResourceType.Wood, 30)]
    [InlineData(ResourceType.Gold, 60)]         // takes no room in the backpack
    public void TheChestGivesBackAsMuchAsFits(ResourceType goods, int given)
    {
        using var island = Visit("/Chest: { prefab: PlayerContainer }");
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 30);
        island.Save.AddResource(ResourceStorage.ContainerStorageName, goods, 60, "test");
        island.WalkTo(0, -1.5f);
        island.World.Run(0.5f);
        var screen = UIScreenLayout.FindScreen<ContainerScreen>()!;
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Tabs/Chest")!.GetComponent<LoomButton>()!);
        Choose(screen, goods);
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Move")!.GetComponent<LoomButton>()!);
        Assert.Equal((given, 60 - given), (island.Save.GetResource(ResourceStorage.PlayerStorageName, goods), island.Save.GetResource(ResourceStorage.ContainerStorageName, goods)));
    }

    [Fact]
    public void TheBagButtonTellsHowFullTheBagIs()
    {
        using var island = Visit("/Hud: { prefab: LevelHud }");
        var (button, counter) = (island.Get<UIInventoryButton>("Hud/Inventory"), island.Get<Text>("Hud/Inventory/Band/Value"));
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        island.World.Run(1);
        island.Carry(ResourceType.Wood, 9);
        Assert.Equal("9 / 10", counter.Value);
        island.World.Run(0.05f);
        Assert.NotEqual(1, button.Transform.LocalScale.X);
        island.Carry(ResourceType.Wood, 1);
        Assert.Equal("<color=#ffff3d>10</color> / 10", counter.Value);
        island.World.Run(1);
        Assert.Equal(1, button.Transform.LocalScale.X, 0.001);

        // The hero says it too, but not again and again.
        var said = MessageInfoFactory.Instance.ActiveProducts;
        button.HaveNoPlace();
        Assert.Single(said);
        island.World.Run(4);
        button.HaveNoPlace();
        Assert.Empty(said);

        // Nor once he has sold something.
        island.World.Run(20);
        button.HaveNoPlace();
        Assert.Single(said);
        island.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 1, "test");
        island.World.Run(0.5f);
        Assert.Empty(said);

        // What is left for his task is still left when he gets coins.
        island.World.Run(20);
        button.HaveNoPlace();
        island.Carry(ResourceType.Money, 1);
        island.World.Run(0.5f);
        Assert.Single(said);
    }
}

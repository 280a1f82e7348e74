using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Whether everything on the task card, and in the column of goods, can be read.</summary>
public sealed class TaskCardReadingTests
{
    [Theory]
    [InlineData("en-US")]
    [InlineData("zh-CN")]
    public void AHintOnTheCardLeavesRoomForTheNameOfEveryTask(string language)
    {
        using var level = new PlayedLevel(platform: new Platform { Language = language });
        level.SkipTo("Dynamic-PurchaseCell-Cell_03");
        new Player(level).Begin();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Burger, level.Save.Backpack.GetAvailablePlace(ResourceType.Burger), "test");
        level.Run(0.5f);
        var task = level.World.Find<TaskCard>()!.SceneObject.Find("Task")!;
        var (name, hint) = (task.Find("Name")!.GetComponent<Text>()!, task.Find("Bar/Go")!.GetComponent<Box>()!);
        Assert.True(name.IsActiveAndEnabled && hint.SceneObject.IsActive);
        foreach (var mission in GameSettings.Instance.MissionLists.SelectMany(list => list.Missions.Select(id => Mission.Create(list.LevelName, id, level.Game.Transform)!)))
        {
            name.Value = LocalizationService.Instance.GetLocalizedString(mission.DescriptionKey, mission.Condition!.DescriptionTargetValue);
            level.Save.Backpack.RemoveResource(ResourceType.Burger, 1, "test");
            level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Burger, 1, "test");
            level.Run(0.05f);
            var (room, needed) = (name.GetComponent<Box>()!.Rect, name.Measure(name.Value) * name.FitMin / name.Size);
            Assert.True(needed.X <= room.Width && needed.Y <= room.Height, $"'{name.Value}' needs {needed} of {room}.");
        }
    }

    [Fact]
    public void AHintAboveTheCardsNumbersBeginsWhereTheNameDoes()
    {
        using var level = new PlayedLevel();
        var bar = level.BeginTask("Dynamic-PurchaseCell-Cell_03");
        var bag = level.Save.Backpack;
        bag.ResourcesLimit = 500;
        foreach (var part in IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0].ResourceSets)
            level.Give(part.Type, part.Count);
        level.Run(0.5f);
        Assert.Equal(Align.Center, Words().Align);
        bag.Clear();
        level.Give(ResourceType.Burger, bag.ResourcesLimit);
        level.Run(0.5f);
        Assert.Equal(Align.Left, Words().Align);

        Text Words() => bar.Find("Go/Words")!.GetComponent<Text>()!;
    }

    [Theory]
    [InlineData(540, 1170, "Dynamic-PurchaseCell-Cell_07")]
    [InlineData(1280, 720, "DI_51_Build_Factory")]
    public void TheCardsNumbersAreReadable(int width, int height, string mission)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(width, height) } });
        level.SkipTo(mission);
        new Player(level).Begin();
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        foreach (var part in level.Task.WantedGoods)
            level.Save.AddResource(ResourceStorage.PlayerStorageName, part.Type, part.Count - 1 - level.Save.Backpack.GetResource(part.Type), "test");
        level.Run(0.5f);
        var bar = level.World.Find<TaskCard>()!.SceneObject.Find("Task/Bar")!;
        foreach (var counter in bar.GetComponentsInChildren<MissingCounter>())
        {
            var number = counter.GetComponentInChildren<Text>()!;
            Assert.Contains('/', number.Value);
            var needed = ((ILayoutElement)number).GetWidth()!.Value.Preferred;
            Assert.True(number.GetComponent<Box>()!.Rect.Width > 0.8f * needed, $"'{number.Value}' has {number.GetComponent<Box>()!.Rect.Width} of {needed} units.");
        }
    }

    [Fact]
    public void TheColumnOfGoodsScrollsToWhatHasJustCome()
    {
        using var level = new PlayedLevel();
        level.BeginTask("UL_Open_Whale");
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        var column = level.World.Find<LevelResourceCountersHandler>()!;
        foreach (var type in column.CurrentIslandResources)
            level.Give(type, 1);
        var view = column.GetComponentInChildren<ScrollView>()!;
        level.Run(3);
        view.NormalizedPosition = Vector2.One;
        Assert.False(IsSeen(ResourceType.GoldBar));
        level.Give(ResourceType.GoldBar, 1);
        level.Run(1);
        Assert.True(IsSeen(ResourceType.GoldBar));
        // He has a moment to read it, and then sees what his task asks for, not what else has come.
        level.Give(ResourceType.WoodenPlank, 1);
        level.Give(ResourceType.Poison, 1);
        level.Give(ResourceType.WoodenPlank, 1);
        level.Run(0.5f);
        Assert.True(IsSeen(ResourceType.GoldBar));
        level.Run(2);
        Assert.Equal((true, false), (IsSeen(ResourceType.Poison), IsSeen(ResourceType.WoodenPlank)));
        // Who has looked at the others finds it there again, also while more of them come.
        view.NormalizedPosition = Vector2.One;
        for (var i = 0; i < 10; i++)
        {
            level.Give(ResourceType.WoodenPlank, 1);
            level.Run(0.9f);
        }
        Assert.True(IsSeen(ResourceType.Poison));

        bool IsSeen(ResourceType type) => view.Shows(column.GetComponentsInChildren<ResourceIndicator>().Single(counter => counter.ResourceType == type).GetComponent<Box>()!);
    }
}

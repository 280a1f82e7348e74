namespace Tidemark.Game.Tests;

/// <summary>The tools of the test level, which come where the hero stands on their square.</summary>
public sealed class DebugPanelTests
{
    [Fact]
    public void WhoStandsOnTheSquareGivesHimselfWhatHeNeeds()
    {
        using var level = new PlayedLevel("TestGround");
        level.WakeUp();
        var panel = level.World.FindAll<TestPanel>().Single(panel => panel.Transform.Parent!.SceneObject.Name == "Debug");
        Assert.Null(level.World.Find<UIResourceController>());
        level.Visit(panel.Transform);
        Assert.True(FPSDisplay.Instance!.IsShown);

        var goods = level.World.Find<UIResourceController>()!;
        goods.GetComponentInChildren<ResourceTypeSelector>()!.Value = ResourceType.Wood;
        Add("50");
        Add("-20");
        level.Run(0.5f);
        Assert.Equal(30, level.Save.Backpack.GetResource(ResourceType.Wood));
        using (var log = new LogCapture())
        {
            Add("many");
            Assert.Equal("String \"many\" for type System.Int32 has wrong format.", Assert.Single(log.Errors));
        }
        Press<UIUpgradeController>("All");
        Assert.All(GameSettings.Instance.GetUpgradeEconomyDescriptors(), upgrade => Assert.True(level.Save.GetLevel(upgrade.UpgradeType) > 0));
        Press<UIInventoryController>("Do");
        Assert.Equal(4, level.Save.GetInventory().Count);
        level.World.Find<CharacterPetTypeSelector>()!.Value = CharacterPetType.Pig;
        Press<UIPetController>("Do");
        Assert.True(Location.Instance!.PlayerCharacter!.GetComponentInChildren<CharacterPetController>()!.IsOnPet);

        level.Visit(Location.Instance.Transform);
        Assert.Null(level.World.Find<UIResourceController>());

        void Add(string amount)
        {
            goods.GetComponentInChildren<InputField>()!.Value = amount;
            Press<UIResourceController>("Do");
        }

        void Press<T>(string button) where T : Component => level.World.Ui.Click(level.World.Find<T>()!.SceneObject.Find(button)!.GetComponent<LoomButton>()!);
    }

    [Fact]
    public void ThePanelLeadsIntoAnyLevel()
    {
        using var level = new PlayedLevel("TestGround");
        level.WakeUp();
        level.Visit(level.World.FindAll<TestPanel>().Single(panel => panel.Transform.Parent!.SceneObject.Name == "Debug").Transform);
        var line = level.World.Find<UILevelController>()!;
        line.GetComponentInChildren<UILevelSelector>()!.Value = "Home";
        level.World.Ui.Click(line.GetComponentInChildren<LoomButton>()!);
        Assert.True(level.World.RunUntil(() => Location.Instance is { Home: true } && Location.WasPlayerSpawned, 10));
    }

    [Fact]
    public void EveryVisitDropsSomethingElse()
    {
        using var level = new PlayedLevel("TestGround");
        level.WakeUp();
        var source = level.World.Find<DropSource>()!;
        var goods = level.World.FindAll<Resource>().Count;
        source.DropToolOffer("pickaxe");
        source.DropResource("Driftwood");
        Assert.Null(level.World.Find<OfferResource>());
        Assert.Equal(goods, level.World.FindAll<Resource>().Count);
        level.Visit(source.Transform);
        Assert.NotNull(level.World.Find<InventoryResource>());
        level.Visit(Location.Instance!.Transform);
        level.Visit(source.Transform);
        Assert.NotNull(level.World.Find<OfferResource>());
    }
}

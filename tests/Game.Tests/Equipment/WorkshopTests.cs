/*
 * Plays the workshop as a hero meets it: the door that opens its screen, the sign that calls him,
 * and the list where upgrades are bought. Visit builds a small island and ticks it once, Open
 * shows the screen without a walk to the door, and Row and Buy reach into that screen by upgrade
 * type. Results are read back from the island's save, its bag and the rows themselves. The last
 * test needs no screen and follows a watching collection through its subscription instead.
 */
namespace Tidemark.Game.Tests;

public sealed class WorkshopTests
{
    /// <summary>
    /// Prepare comes after the island is made and before the first tick, so that tick already sees
    /// the prepared scene. The caller owns the island and disposes it.
    /// </summary>
    private static PlayedIsland Visit(string scene)
    {
        var island = new PlayedIsland(scene);
        LoneScene.Prepare();
        island.World.Tick();
        return island;
    }

    /// <summary>
    /// Runs 0.6 seconds before looking, so the rows are read from a screen that has had time to
    /// settle. A screen that failed to open would only show up as a null reference in the caller.
    /// </summary>
    private static UpgradeScreen Open(PlayedIsland island, params UpgradeType[] upgrades)
    {
        UpgradeScreen.Show(new UpgradeScreen.Parameters(upgrades));
        island.Run(0.6f);
        return UIScreenLayout.FindScreen<UpgradeScreen>()!;
    }

    private static UpgradeElement Row(UpgradeScreen screen, UpgradeType type) => screen.GetComponentsInChildren<UpgradeElement>().Find(row => row.Type == type)!;
    /// <summary>
    /// Goes through a click on the Pay button, so price and lock have their say, unlike a direct
    /// AddLevel on the row.
    /// </summary>
    private static void Buy(UpgradeScreen screen, UpgradeType type) => screen.World.Ui.Click(Row(screen, type).SceneObject.Find("Pay")!.GetComponent<LoomButton>()!);

    [Fact]
    public void TheWorkshopOpensAtItsDoorAndClosesWhenTheHeroLeaves()
    {
        using var island = Visit("/House: { prefab: HouseSite }");
        island.Carry(ResourceType.Wood, 30);
        island.WalkTo(0, -3.1f);
        island.Run(6);
        Assert.True(island.Save.IsProductPurchased("HousePurchase"));
        // The house has just been bought and the hero has not walked off, yet the purchase alone
        // must not open the screen.
        Assert.Empty(UIScreenLayout.Screens);

        // Who only runs past it wants nothing.
        for (var x = -3f; x < 3; x += 0.08f)
        {
            // A single tick for each 0.08 of the way keeps him moving in front of the door, so he
            // never stands there long enough to be a customer.
            island.WalkTo(x, -2.3f);
            island.World.Tick();
        }
        island.Run(1);
        Assert.Empty(UIScreenLayout.Screens);

        // Nor who looks into his backpack there.
        island.WalkTo(-0.5f, -2.3f);
        // Opened before any time passes at this spot, so the backpack is there ahead of the
        // workshop.
        InventoryScreen.Show();
        island.Run(1);
        Assert.IsType<InventoryScreen>(Assert.Single(UIScreenLayout.Screens)).Close();
        island.Run(1);
        // He still stands where he closed the backpack. A second of that must not bring up the
        // workshop.
        Assert.Empty(UIScreenLayout.Screens);

        // He has to go away and come back: the same spot that stayed quiet above now opens the
        // screen within a second.
        island.WalkTo(0, -9);
        island.WalkTo(-0.5f, -2.3f);
        island.Run(1);
        Assert.Single(UIScreenLayout.Screens);
        Assert.Equal(UpgradeType.PlayerBagCapacity, UIScreenLayout.FindScreen<UpgradeScreen>()!.GetComponentInChildren<UpgradeElement>()!.Type);
        island.WalkTo(0, -9);
        island.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
    }

    /// <summary>
    /// An axe level costs 50, so 49 calls nobody and 50 shows the axe. Once a mission asks for
    /// PlayerHealth, only that counts: with 50 the sign stays away although the axe could be paid,
    /// and with 500 it shows health.
    /// </summary>
    [Theory]
    [InlineData(49, UpgradeType.None, null)]
    [InlineData(50, UpgradeType.None, UpgradeType.Axe)]
    [InlineData(50, UpgradeType.PlayerHealth, null)]
    [InlineData(500, UpgradeType.PlayerHealth, UpgradeType.PlayerHealth)]
    public void TheWorkshopCallsOnlyWhoCanPay(int money, UpgradeType asked, UpgradeType? offered)
    {
        using var island = Visit("/House: { prefab: HouseSite }");
        island.Save.UnlockUpgrade(UpgradeType.Axe);
        island.Save.TutorialUpgradeType = asked;
        // Switches the finished building on directly, which spares the test the purchase.
        island.Scene.Find("House/Building")!.SetActive(true);
        island.Save.SetMoney(money, "test");
        island.Run(1);
        var sign = island.Scene.Find("House/Building/Door/Sign")!;
        // A hidden sign is read as null, so one comparison covers both whether the sign shows and
        // which picture it bears.
        Assert.Equal(offered is { } type ? GameSettings.Instance.GetUpgradeDescriptor(type).Icon : null, sign.IsActiveInHierarchy ? sign.Find("Look")!.GetComponent<Image>()!.Sprite : null);
    }

    [Fact]
    public void EveryUpgradeHasAPicture()
    {
        using var island = Visit("");
        // The pattern matches a descriptor without an icon. A type that has no descriptor at all
        // does not match and passes.
        Assert.DoesNotContain(Enum.GetValues<UpgradeType>(), type => GameSettings.Instance.GetUpgradeContentDescriptor(type) is { Icon: null });
    }

    [Fact]
    public void ALevelCostsMoneyAndBringsExperience()
    {
        using var island = Visit("");
        island.Save.UnlockUpgrade(UpgradeType.Axe);
        island.Carry(ResourceType.Money, 120);
        var screen = Open(island, UpgradeType.Pickaxe, UpgradeType.Axe);

        Assert.True(Row(screen, UpgradeType.Pickaxe).IsShadeEnable);
        // Pickaxe was passed first, yet the first row is the axe: what is unlocked stands above
        // what is locked.
        Assert.Same(Row(screen, UpgradeType.Axe), screen.GetComponentInChildren<UpgradeElement>());
        Buy(screen, UpgradeType.Axe);
        // The first level takes 50 of the 120, leaving 70, and brings 10 experience.
        Assert.Equal((2, 70, 10), (island.Save.GetLevel(UpgradeType.Axe), island.Bag(ResourceType.Money), island.Save.XP));

        // The next one costs 90.
        island.Run(0.1f);
        Buy(screen, UpgradeType.Axe);
        // With 70 in the bag he is 20 short, so the click must change neither level nor money.
        Assert.Equal((2, 70), (island.Save.GetLevel(UpgradeType.Axe), island.Bag(ResourceType.Money)));

        island.Save.UnlockUpgrade(UpgradeType.Pickaxe);
        // The screen stayed open and no time has run, so the row has to follow the save's unlock
        // at once.
        Assert.False(Row(screen, UpgradeType.Pickaxe).IsShadeEnable);
    }

    /// <summary>The player's chest stands on one island only. On another one he would look for it around the workshop.</summary>
    [Theory]
    [InlineData("Level", UpgradeType.PlayerContainerCapacity, false)]
    [InlineData("Princess_Island", UpgradeType.PlayerContainerCapacity, true)]
    [InlineData("Princess_Island", UpgradeType.PlayerBagCapacity, false)]
    public void AWorkshopTellsOnWhichIslandStandsWhatItEnlarges(string island, UpgradeType upgrade, bool isNamed)
    {
        using var visit = Visit("");
        // Set before the screen opens, because the note's words depend on where the hero is.
        visit.Save.CurrentLocation = island;
        var note = Row(Open(visit, upgrade), upgrade).SceneObject.Find("Note")!.GetComponent<Text>()!.Value;
        Assert.Equal(isNamed, note.Contains(IslandNames.Find(GameSaveData.LevelName), StringComparison.Ordinal));
    }

    [Fact]
    public void TheLevelThatEndsAMissionStillPaysIntoIt()
    {
        using var island = Visit("");
        island.Save.UnlockUpgrade(UpgradeType.Axe);
        island.Save.TutorialUpgradeType = UpgradeType.Axe;
        // Ends the mission in the middle of AddLevel. The 10 points of that level must still go to
        // TutorialXP, and only the next level's 15 reach the ordinary XP.
        island.Save.UpgradeApplied += _ => island.Save.TutorialUpgradeType = UpgradeType.None;
        var screen = Open(island, UpgradeType.Axe);
        Row(screen, UpgradeType.Axe).AddLevel();
        Assert.Equal((10, 0), (island.Save.TutorialXP, island.Save.XP));
        Row(screen, UpgradeType.Axe).AddLevel();
        Assert.Equal((10, 15), (island.Save.TutorialXP, island.Save.XP));
    }

    [Fact]
    public void TheListShowsWhatAMissionAsksFor()
    {
        using var island = Visit("");
        island.Save.TutorialUpgradeType = UpgradeType.WorkerBagCapacity;
        var screen = Open(island, [.. GameSettings.Instance.GetUpgradeTypes(GameSaveData.LevelName)]);
        var place = screen.GetScrollPosition(UpgradeType.WorkerBagCapacity);
        // Without this the next check would prove nothing, as a list that never scrolled also
        // stands at 0.
        Assert.True(place > 0);
        Assert.Equal(place, screen.GetComponentInChildren<ScrollView>()!.Content.Position.Y, 0.01);
        Assert.Equal(0, screen.GetScrollPosition(UpgradeType.None));
    }

    /// <summary>Keys that skipped locked rows would leave the list, for the button beside it that spends a ticket.</summary>
    [Fact]
    public void KeysGoDownToTheEndOfTheListAndWhatIsLockedSaysWhy()
    {
        using var island = Visit("");
        island.Save.UnlockUpgrade(UpgradeType.Axe);
        var screen = Open(island, [.. GameSettings.Instance.GetUpgradeTypes(GameSaveData.LevelName)]);
        var rows = screen.GetComponentsInChildren<UpgradeElement>();
        Press(Key.Right);
        // Puts the focus on the top row wherever the first key led, so the count below starts from
        // 0.
        rows[0].Focus();
        // Goes one step beyond the last row. With three rows the expected focus is 0, 1, 2, 2: the
        // final press down must stay in the list.
        for (var step = 0; step <= rows.Count; step++)
        {
            Assert.Equal(rows[Math.Min(step, rows.Count - 1)], screen.World.Ui.Focus.Widget!.GetComponentInParent<UpgradeElement>());
            Press(Key.Down);
        }
        // Only the axe was unlocked here, so the keys have ended on a locked row, and Space there
        // must bring the reason instead of a purchase.
        Assert.True(rows[^1].IsShadeEnable);
        island.Walk(Key.Space, 0.1f);
        Assert.Contains(GameSurroundings.Current.GetText("upgrade_locked_key"), island.World.FindAll<Text>().Select(static text => text.Value));
        Assert.True(screen.World.Ui.Focus.CanReach(screen.SceneObject.Find("Panel/Close")!.GetComponent<LoomButton>()!), "He has to tap the message away first.");

        void Press(Key key)
        {
            // Holds the key for 0.1 seconds, then lets 0.3 pass so the focus has moved before it
            // is checked.
            island.Walk(key, 0.1f);
            island.Run(0.3f);
        }
    }

    [Fact]
    public void UpgradesWatchedTogetherTellWhenAllAreOwned()
    {
        using var island = Visit("");
        var watched = new UpgradeDescriptorCollection();
        var unlocked = 0;
        watched.UpgradesUnlocked += () => unlocked++;
        Assert.Equal(0, watched.GetLevel(UpgradeType.Axe));
        watched.Initialize([UpgradeType.Axe, UpgradeType.PlayerHealth]);
        // A second set must not replace the first: PlayerHealth still reports level 1 and value
        // 100 below.
        watched.Initialize([UpgradeType.Shovel]);
        watched.Subscribe();
        watched.UpdateValues();
        Assert.Equal((0, 1, 100), (watched.GetLevel(UpgradeType.Axe), watched.GetLevel(UpgradeType.PlayerHealth), watched.GetValue(UpgradeType.PlayerHealth)));
        Assert.False(watched.UpgradesWasUnlocked);
        // Health is owned from the start, so the axe is the last one missing. The subscription
        // alone must raise the event, with no further UpdateValues.
        island.Save.UnlockUpgrade(UpgradeType.Axe);
        Assert.Equal((true, 1), (watched.UpgradesWasUnlocked, unlocked));
        watched.Unsubscribe();
        island.Save.AddLevel(UpgradeType.Axe);
        // The save has gained a level, but after Unsubscribe the collection keeps the 1 it last
        // saw.
        Assert.Equal((1, 1), (watched.GetLevel(UpgradeType.Axe), unlocked));
    }
}

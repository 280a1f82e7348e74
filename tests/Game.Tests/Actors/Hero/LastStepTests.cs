/*
 * Checks when the hero finishes a walk by himself after the player has let go of the key, and when
 * he must stay where he is. The usual course is to set up a mat or a building site, walk him close
 * to it, let a moment pass in which nothing may happen yet, and then run a few seconds. Whether he
 * went is read from an opened screen, from what has been paid, or from his position. Smaller cases
 * run in an Arena, often made by Visit, and those that hang on a mission in a PlayedLevel that is
 * skipped to it and begun by a Player.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>The hero has stopped just before a mat, and takes the last step by himself.</summary>
public sealed class LastStepTests
{
    /// <summary>
    /// The site's pad is a child of the house and is reached as House/Pad.
    /// </summary>
    private const string House = "/House: { prefab: HouseSite, position: 0 0 7 }";

    /// <summary>
    /// He stops near Z 1. The mat at 3 is then about 2 units ahead and within a step, the one at
    /// 3.6 is not. In the other cases the mat lies too far to the side, or behind him.
    /// </summary>
    [Theory]
    [InlineData(Key.Up, 0, 3, true)]
    [InlineData(Key.Up, 0, 3.6f, false)]                    // farther than a step
    [InlineData(Key.Up, 1.8f, 1.8f, false)]                 // he passes it
    [InlineData(Key.Up, 1.6f, 2.9f, false)]                 // or its corner
    [InlineData(Key.Right, 1.2f, -1, false)]                // the player sees that he stands behind it
    [InlineData(Key.Down, 0, 0.85f, false)]                 // he leaves it
    public void AMatThatTheHeroHasJustMissedOpensAfterAStep(Key key, float x, float z, bool isOpened)
    {
        using var arena = Visit(x, z);
        arena.Walk(key, 0.2f);
        arena.Run(0.7f);
        // After 0.7 seconds nothing may be open yet. This shows that the walk itself did not reach
        // the mat, and that he waits before he steps.
        Assert.Empty(UIScreenLayout.Screens);
        arena.Run(3);
        Assert.Equal(isOpened, UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    [Fact]
    public void AStickThatSpringsBackSlowlyForbidsNoStep()
    {
        using var arena = Visit(0, 3);
        // The stick is pushed fully, passes through a weak tilt for 0.05 seconds on its way back,
        // and then rests. The weak tilt must not count as a new wish of the player.
        foreach (var (tilt, seconds) in (ReadOnlySpan<(float, float)>)[(1, 0.2f), (0.27f, 0.05f), (0, 4)])
        {
            arena.World.Input.TiltStick(0, tilt * Vector2.UnitY);
            arena.Run(seconds);
        }
        Assert.True(UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    /// <summary>
    /// The mat is at Z 3 and he stops near 1. An arrow at 5 is close enough to hold him back, one
    /// at 9 is too far off to matter, and one at 3 points to the mat itself.
    /// </summary>
    [Theory]
    [InlineData(0, 5, false)]
    [InlineData(0, 9, true)]
    [InlineData(0, 3, true)]
    public void WhomTheArrowLeadsToSomethingNearIsLeftAlone(float x, float z, bool isOpened)
    {
        using var arena = Visit(0, 3);
        HintArrow.Create(new Vector3(x, 3, z), new Vector3(x, 0, z));
        arena.Walk(Key.Up, 0.2f);
        arena.Run(4);
        Assert.Equal(isOpened, UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    /// <summary>The laboratory shows a button of its own to a hero who comes near its door.</summary>
    [Fact]
    public void AButtonOverTheDoorToWhichHeIsLedDoesNotKeepHimOut()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Buy_Blueprint_GoldFactory");
        new Player(level).Begin();
        level.Run(6);
        // He is put 1.8 units before the door, and the short walk takes him about 0.75 nearer, so
        // the rest is left to his own step.
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.Find<ResearchLabScreenTrigger>()!.Transform.Position - 1.8f * Vector3.UnitZ);
        level.Run(0.2f);
        level.Walk(Key.Up, 0.15f);
        level.Run(0.5f);
        // The button has to be up before he goes in, otherwise the test would not show that he
        // goes in despite it.
        Assert.True(Airspace.Current.HasButtons);
        level.Run(1.5f);
        Assert.True(UIScreenLayout.IsOpen<ResearchLabScreen>());
    }

    [Fact]
    public void WhoHasClosedItOrLookedAtSomethingElseIsLeftAlone()
    {
        using var arena = Visit(0, 3);
        arena.Walk(Key.Up, 0.2f);
        arena.Run(0.5f);
        // Another screen is opened and closed while his step is still due, and that cancels it:
        // nothing opens in the next 4 seconds.
        Close<InventoryScreen>(static () => InventoryScreen.Show());
        arena.Run(4);
        Assert.Empty(UIScreenLayout.Screens);

        arena.Walk(Key.Up, 0.15f);
        arena.Run(1);
        // His step has opened this screen already, so there is nothing to open. If it were
        // missing, FindScreen would give null and the test would fail in Close.
        Close<UpgradeScreen>(static () => { });
        // He goes back and turns to the mat again, but as the player has just closed its screen,
        // he must not step onto it once more.
        arena.Walk(Key.Down, 0.2f);
        arena.Walk(Key.Up, 0.04f);
        arena.Run(4);
        Assert.Empty(UIScreenLayout.Screens);

        void Close<T>(Action open) where T : Component, IGameplayScreen
        {
            open();
            arena.Run(0.5f);
            UIScreenLayout.FindScreen<T>()!.Close();
            arena.Run(0.5f);
        }
    }

    /// <summary>
    /// In the first two cases he has walked about 1.25 units past the mat, and returns only if the
    /// arrow points to it and not to Z 9. In the last he is about 2.6 units short, too far without
    /// an arrow, as the first test shows.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.25f, true)]                         // a step too far
    [InlineData(0, 9, 0.25f, false)]
    [InlineData(2.9f, 2.9f, 0.2f, true)]                    // seen from above he seems to stand at it
    [InlineData(3.6f, 3.6f, 0.2f, true)]
    public void WhoWaitsBesideWhatTheArrowLeadsToGoesThere(float z, float goal, float time, bool isOpened)
    {
        using var arena = Visit(0, z);
        HintArrow.Create(new Vector3(0, 3, goal), new Vector3(0, 0, goal));
        arena.Walk(Key.Up, time);
        arena.Run(2);
        Assert.Equal(isOpened, UIScreenLayout.IsOpen<UpgradeScreen>());
    }

    [Fact]
    public void ThePostOfABridgeDoesNotKeepHimFromItsPad()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Dig_Holes");
        new Player(level).Begin();
        // Single throws unless exactly one site has this id, so a renamed site is noticed at once.
        var pad = level.World.FindAll<LimitedResourceReceiver>().Single(static site => site.Id == "Bridge_SakuraPurchase");
        level.Save.Backpack.AddResource(ResourceType.Sakura, 100, "test");
        level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(-11, 0, 34.5f));
        level.Run(6);
        // Left is held while Walk holds Down, so he goes diagonally. It has to be released before
        // the run, or he would never stand still and take his step.
        level.World.Input.Hold(Key.Left);
        level.Walk(Key.Down, 1);
        level.World.Input.Release(Key.Left);
        level.Run(4);
        Assert.True(pad.IsFull);
    }

    /// <summary>The ring lies in the middle of a larger ground, on all of which he can pay for the land of his task.</summary>
    [Fact]
    public void WhoStopsShortOfTheRingOfNewLandStepsThereForHisTask()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_04");
        new Player(level).Begin();
        var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_04")[0];
        // The backpack gets everything the land costs, so that the pad can become full in one
        // visit.
        foreach (var part in pad.ResourceSets)
            level.Save.Backpack.AddResource(part.Type, part.Count, "test", force: true);
        level.Run(6);
        level.Hero.GetComponent<NavAgent>()!.Warp(pad.Transform.Position - 3.5f * Vector3.UnitZ);
        level.Walk(Key.Up, 0.05f);
        // He is not on the pad yet, so it can only be filled by the step that he takes himself.
        Assert.Empty(pad.Targets);
        level.Run(4);
        Assert.True(pad.IsFull);
    }

    /// <summary>
    /// With 8 wood he steps onto the pad and gives it all; with none he has no reason to go and
    /// must not move at all.
    /// </summary>
    [Theory]
    [InlineData(8, 8)]
    [InlineData(0, 0)]
    public void WhoCanPayThereSteps(int wood, int paid)
    {
        using var arena = new Arena(House);
        arena.Save.Backpack.AddResource(ResourceType.Wood, wood, "test");
        arena.Run(5);
        arena.Walk(Key.Up, 0.2f);
        var place = arena.Hero.Transform.Position;
        arena.Run(5);
        Assert.Equal(paid, arena.Get<LimitedResourceReceiver>("House/Pad").ResourceStorage.GetResource(ResourceType.Wood));
        Assert.Equal(paid > 0, arena.Hero.Transform.Position != place);
    }

    /// <summary>
    /// He carries wood for one field, and planks wait at the other. If only one of them is of use
    /// he goes to that one, if both are the nearer one decides, and if neither is he stays.
    /// </summary>
    [Theory]
    [InlineData(0, 8, 0, true, false)]
    [InlineData(0, 0, 8, false, true)]
    [InlineData(0.2f, 8, 8, false, true)]                   // the nearer one
    [InlineData(-0.2f, 8, 8, true, false)]
    [InlineData(0, 0, 0, false, false)]
    public void BetweenTheFieldsOfAMillOneServesHim(float x, int wood, int planks, bool isGiven, bool isTaken)
    {
        // The mill is moved by -x because he walks along X 0: with x at 0.2 it stands at -0.2, and
        // he is 0.2 to the right of its middle.
        using var arena = new Arena(FormattableString.Invariant($"/Mill: {{ prefab: WoodFactorySite, position: {-x} 0 4.6 }}\n/Buttons: {{ Canvas:, /Pools: {{ prefab: SettlementHudPools }} }}"));
        arena.Get<LimitedResourceReceiver>("Mill/Pad").Unlock();
        arena.Save.Backpack.AddResource(ResourceType.Wood, wood, "test");
        arena.Get<ResourceStorage>("Mill/Building/Out").AddResource(ResourceType.WoodenPlank, planks);
        arena.Run(5);
        arena.Walk(Key.Up, 0.2f);
        var place = arena.Hero.Transform.Position;
        arena.Run(0.7f);
        Assert.Equal(place, arena.Hero.Transform.Position);
        arena.Run(4);
        // Both halves are compared together: the wood is gone only if he gave it, and planks are
        // in his bag only if he took them.
        Assert.Equal((isGiven ? 0 : wood, isTaken), (arena.Save.Backpack.GetResource(ResourceType.Wood), arena.Save.Backpack.GetResource(ResourceType.WoodenPlank) > 0));
        Assert.Equal(isGiven || isTaken, arena.Hero.Transform.Position != place);
    }

    [Fact]
    public void NobodyCarriesToAnotherSiteWhatHisTaskAsksFor()
    {
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseHome");
        new Player(level).Begin();
        var site = level.World.FindAll<LimitedResourceReceiver>().Single(site => site.Id == "Cell_11Purchase");
        // He has wood in his bag and stops near a site, but the current task is another one, so he
        // must keep still, to the exact position.
        level.Save.Backpack.AddResource(ResourceType.Wood, 5, "test");
        level.Run(5);
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position - 2.5f * Vector3.UnitZ);
        level.Walk(Key.Up, 0.1f);
        var place = level.Hero.Position;
        level.Run(4);
        Assert.Equal(place, level.Hero.Position);
    }

    [Theory]
    [InlineData(1.1f, true)]                                // the new workshop's mat is smaller than the site was
    [InlineData(3.5f, false)]
    public void WhoHasPaidForAWorkshopStepsOntoItsMatWhenHeIsSentThere(float x, bool isOpened)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_House");
        var player = new Player(level);
        player.Begin();
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("House")[0];
        // He gets just what the site still lacks, so paying fills it and leaves no wood over to
        // draw him elsewhere.
        level.Save.Backpack.AddResource(ResourceType.Wood, site.GetLeftAmount(ResourceType.Wood), "test");
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position);
        level.Walk(Key.Down, 0.05f);
        Assert.True(player.Wait(() => site.IsFull, 8));
        // He is placed anew beside the finished workshop, 1.1 or 3.5 units to the side; only from
        // the nearer place may he step onto the mat.
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position + new Vector3(x, 0, -0.9f));
        Assert.True(player.Wait(() => World.Current.Find<TaskCard>()!.IsTurned, 10));
        player.Rest(1);
        // The click on the reward ends the old task, and the wait below gives him 10 seconds to
        // follow the next.
        level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Reward")!.GetComponent<LoomButton>()!);
        Assert.Equal(isOpened, player.Wait(UIScreenLayout.IsOpen<UpgradeScreen>, 10));
    }

    /// <summary>
    /// The caller owns the arena and has to dispose it, which the tests do with using.
    /// </summary>
    private static Arena Visit(float x, float z)
    {
        var arena = new Arena(FormattableString.Invariant($"/Door: {{ prefab: DoorMat, position: {x} 0 {z}, UpgradeScreenTrigger: }}"));
        LoneScene.Prepare();
        return arena;
    }
}

/*
 * Plays short scenes with the hero and checks how he walks, turns, fells, digs, fishes, wakes and
 * sounds. Nearly all tests build an Arena, some from a scene text and with a prepare callback that
 * changes the save, hold a key with Walk, let the world go on with Run, and then read the hero,
 * the save or a factory's ActiveProducts. Two tests take a PlayedLevel instead, because they need
 * the story and a level that is started. The tests keep no fields in common: a world lives as long
 * as the using in its test. Times and distances belong together: he covers about 5 units a second,
 * so a walk of 0.2 seconds ends about 1 unit on.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HeroTests
{
    [Theory]
    [InlineData(Key.Up, 0, 1)]
    [InlineData(Key.S, 0, -1)]
    [InlineData(Key.Right, 1, 0)]
    [InlineData(Key.A, -1, 0)]
    public void HeIsAsFastInEveryDirectionAndStaysUpright(Key key, float x, float z)
    {
        using var arena = new Arena();
        // He starts at the origin, so after one second his position is also the way he has made:
        // about 5 units towards positive Z for Up, or towards positive X for Right.
        arena.Walk(key, 1);
        var way = arena.Hero.Transform.Position;
        // With a fraction as third argument xUnit takes it as a tolerance, here 4.8 to 5.2; the
        // whole number 4 further down means decimal places.
        Assert.Equal(5, way.Length(), 0.2);
        Assert.True(Vector3.Distance(Vector3.Normalize(way), new Vector3(x, 0, z)) < 0.01f);
        Assert.Equal(1, arena.Hero.Transform.Up.Y, 4);
    }

    [Fact]
    public void WhoIsLeftAloneTurnsToThePlayerAndIsBackWithTheFirstStep()
    {
        using var arena = new Arena();
        arena.Walk(Key.Up, 0.5f);
        // The body is a child that turns on its own. That is how he can look at the player,
        // towards negative Z, while the hero's own transform still points the way he walked.
        var body = arena.Hero.SceneObject.Find("Body")!.Transform;
        arena.Run(5);
        Assert.True(body.Forward.Z < -0.9f, $"He looks {body.Forward}.");
        Assert.True(arena.Hero.Transform.Forward.Z > 0.9f);
        // The body has to make its half turn within these 0.4 seconds of walking.
        arena.Walk(Key.Up, 0.4f);
        Assert.True(body.Forward.Z > 0.9f, $"He looks {body.Forward}.");
    }

    [Fact]
    public void AHalfTiltedStickLetsHimRunOnLandAndDriftInTheWater()
    {
        using var arena = new Arena();
        // Both pulls are about the same, 41 and 42 units to the side, so it is FisherState that
        // makes the difference between full and half speed.
        Pull(arena, 41);
        Assert.Equal(1, arena.Hero.SpeedFactor, 2);
        arena.Hero.FisherState = true;
        Pull(arena, 42);
        // One decimal place leaves room for values from about 0.45 to 0.55, while on land the
        // factor must be 1 to two places.
        Assert.Equal(0.5f, arena.Hero.SpeedFactor, 1);

        static void Pull(Arena arena, float way)
        {
            // The drag starts exactly where the press was, so the length of the pull is the given
            // way and nothing else.
            var middle = new Vector2(540, 600);
            arena.World.Ui.Press(arena.Stick.GetComponent<Box>()!, middle);
            arena.World.Ui.DragTo(middle + new Vector2(way, 0));
            arena.Run(0.1f);
        }
    }

    [Fact]
    public void TheStickStaysOnItsRimAndLetsGoWhenItIsSwitchedOff()
    {
        using var arena = new Arena();
        var (direction, isHeld) = (Vector2.Zero, false);
        // Both handlers are attached before the press, since they only hear of changes that come
        // after it.
        arena.Stick.DirectionUpdated += value => direction = value;
        arena.Stick.PointerDown += value => isHeld = value;
        arena.World.Ui.Press(arena.Stick.GetComponent<Box>()!, new Vector2(500, 500));
        // The pointer goes 400 units to the right, far beyond the rim, and still the direction
        // must come out as exactly (1, 0), not longer.
        arena.World.Ui.DragTo(new Vector2(900, 500));
        arena.World.Tick();
        Assert.True(isHeld);
        Assert.Equal(Vector2.UnitX, direction);

        // No tick follows here, so switching off has to raise both events itself, or the last
        // direction would go on steering him.
        arena.Stick.Enabled = false;
        Assert.False(isHeld);
        Assert.Equal(Vector2.Zero, direction);
    }

    [Fact]
    public void TheFirstMovesWakeHimOnTheBeach()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        Assert.False(level.Game.IsLevelRunning);
        // The place is kept from before the first key, because that walk is spent on waking: it
        // passes the intro but must not move him along Z.
        var place = level.Hero.Position;
        level.Walk(Key.Up, 1);
        Assert.True(level.Save.IntroWasPassed);
        Assert.False(level.Game.IsLevelRunning);
        Assert.Equal(place.Z, level.Hero.Position.Z, 2);

        // He needs this pause to get up. Only then does a walk carry him: half a second is worth
        // about 2.5 units, and more than 1 is asked for.
        level.Run(1.2f);
        level.Walk(Key.Up, 0.5f);
        Assert.True(level.Game.IsLevelRunning);
        Assert.True(level.Hero.Position.Z > place.Z + 1);
    }

    [Fact]
    public void SpaceWakesHimOnTheBeachOnceTheStoryIsTold()
    {
        using var level = new PlayedLevel();
        level.Run(1);
        // The number of pages is left open, but 20 presses are the limit, so a story that never
        // closes lets the test fail below and not hang.
        for (var page = 0; level.World.Find<StartReverieScreen>() is not null && page < 20; page++)
            PressSpace();
        level.Run(2);
        // The presses that turned the pages must not have woken him already, or the next press
        // would prove nothing.
        Assert.False(level.Save.IntroWasPassed);
        PressSpace();
        Assert.True(level.Save.IntroWasPassed);
        level.Run(2);
        level.Walk(Key.Up, 0.5f);
        Assert.True(level.Game.IsLevelRunning);

        void PressSpace()
        {
            // Walk serves here only to hold a key for a time; the 0.6 seconds after it let the
            // screen answer before the next press.
            level.Walk(Key.Space, 0.1f);
            level.Run(0.6f);
        }
    }

    [Fact]
    public void HeTurnsToWhatHeFells()
    {
        // No key is pressed in this test. He has to turn to the tree on his left and fell it by
        // himself, since the axe is unlocked and the tree is near enough.
        using var arena = new Arena("/Palm: { prefab: Palm, position: -1.6 0 0 }", prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        arena.Run(1.5f);
        // A forward X below -0.98 means that he looks at the tree to within about 11 degrees.
        Assert.True(arena.Hero.Transform.Forward.X < -0.98f);
        arena.Run(2);
        Assert.Equal(4, arena.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Wood));
    }

    /// <summary>
    /// The tree stands behind him, at negative Z. At 1.3 units he still turns round and gets its 4
    /// wood, at 1.8 he leaves it alone and has none.
    /// </summary>
    [Theory]
    [InlineData(-1.3f, 4)]
    [InlineData(-1.8f, 0)]                                  // he has left it behind
    public void WhoStaysLeaningOnATreeTurnsToIt(float distance, int wood)
    {
        // Invariant formatting writes -1.3 with a point under every culture, as the scene text
        // needs it; the doubled braces come out as single ones.
        using var arena = new Arena(FormattableString.Invariant($"/Palm: {{ prefab: Palm, position: 0 0 {distance} }}"), prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        arena.Hero.Transform.Rotation = Quaternion.Identity;
        arena.Run(5);
        Assert.Equal(wood, arena.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Wood));
    }

    /// <summary>
    /// After 0.2 seconds he stands near Z 1. A tree at 3.7 is then about 2.7 units off and gets
    /// felled, one at 4.2 is about 3.2 off and does not. A pad at Z 1 lies right under him and
    /// holds him back, unless he has nothing to bring to it, as at the house, whose pad comes to X
    /// 20 - 20 = 0 while the house itself stays far away.
    /// </summary>
    [Theory]
    [InlineData(0, 3.7f, "", true)]
    [InlineData(-1, 3.5f, "", true)]
    [InlineData(2.6f, 1.6f, "", false)]                     // he passes it
    [InlineData(0, 4.2f, "", false)]
    [InlineData(0, 3.7f, "/Store: { prefab: StandPad, position: 0 0 1, EntityId: Store, ResourceStorage:, ResourceSender: }", false)]
    [InlineData(0, 3.7f, "/House: { prefab: HouseSite, position: 20 0 1, /Pad: { position: -20 0 0 } }", true)]        // he has nothing for it
    public void WhoStopsAStepBeforeATreeGoesToItUnlessHeHasComeForSomethingElse(float x, float z, string mat, bool isFelled)
    {
        // An empty mat just leaves a blank last line, so the palm then stands alone in the scene.
        using var arena = new Arena(FormattableString.Invariant($"/Palm: {{ prefab: Palm, position: {x} 0 {z} }}\n{mat}"), prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        arena.Walk(Key.Up, 0.2f);
        arena.Run(4);
        // The result is read from the tree's health and not from the wood, so it does not matter
        // whether he has picked anything up.
        Assert.Equal(isFelled, arena.Get<ResourceEmitter>("Palm").Health <= 0);
    }

    [Fact]
    public void NoThicketGrowsBackAroundWhoStandsInIt()
    {
        using var arena = new Arena("/Clump: { prefab: BambooClump, position: 0 0 1.5 }", prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        var clump = arena.Get<ResourceEmitter>("Clump");
        // RunUntil tells whether the condition came true within 10 seconds, so a clump that is
        // never cut fails here and not later.
        Assert.True(arena.World.RunUntil(() => clump.Health <= 0, 10));
        // Half a minute is ample: once he has gone, the walk of one second and the two after it
        // are enough for the clump to be whole again.
        arena.Run(30);
        Assert.Equal(0, clump.Health);
        arena.Walk(Key.Down, 1);
        arena.Run(2);
        Assert.Equal(clump.InitialHealth, clump.Health);
    }

    /// <summary>
    /// No upgrade is unlocked here, so he lacks the tool for the patch. The message appears once if
    /// the patch is what he came for, and not at all if he stands on a pad.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("/Store: { prefab: StandPad, EntityId: Store, ResourceStorage:, ResourceSender: }", false)]     // he only touches the field
    public void TheToolThatHeLacksIsShownForAWhileToWhoHasComeForTheField(string mat, bool isShown)
    {
        using var arena = new Arena($"/Patch: {{ prefab: PumpkinPatch, position: 0 0 1.6 }}\n{mat}");
        arena.Run(1.5f);
        Assert.Equal(isShown ? 1 : 0, MessageInfoFactory.Instance.ActiveProducts.Count);
        // The message has to go by itself, although he still stands before the patch.
        arena.Run(5);
        Assert.Empty(MessageInfoFactory.Instance.ActiveProducts);
    }

    /// <summary>
    /// The arrow widens his reach. With it he goes to a tree at Z 4.6, about 3.6 units from where
    /// he stops, while the test without an arrow leaves one at 4.2 standing. It does not help with
    /// trees that he passes or has left behind.
    /// </summary>
    [Theory]
    [InlineData(0, -4.4f, true, true)]
    [InlineData(0, -4.4f, false, false)]
    [InlineData(1.5f, 3.5f, true, true)]
    [InlineData(1.5f, 3.5f, false, false)]
    [InlineData(2.6f, 1.8f, true, true)]                    // he has come along it
    [InlineData(2.6f, 0.5f, true, false)]                   // he has left it behind
    [InlineData(0, 4.6f, true, true)]
    [InlineData(3.5f, 1.6f, true, false)]                   // he passes it
    public void WhoStopsNearATreeGoesToItIfTheArrowHangsThere(float x, float z, bool hasArrow, bool isFelled)
    {
        using var arena = new Arena(FormattableString.Invariant($"/Palm: {{ prefab: Palm, position: {x} 0 {z} }}"), prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        var palm = arena.Get<ResourceEmitter>("Palm");
        if (hasArrow)
            HintArrow.Create(palm.Transform.Position + 5 * Vector3.UnitY, palm.Transform.Position);
        // He first walks towards the tree's side of the origin, so that a tree at Z -4.4 is before
        // him and not at his back.
        arena.Walk(z < 0 ? Key.Down : Key.Up, 0.2f);
        arena.Run(4);
        Assert.Equal(isFelled, palm.Health <= 0);
    }

    /// <summary>
    /// He stops near (0, 1), beside a pad whose middle is 1.4 or 0.8 units to his right. The nearer
    /// one counts as his goal and keeps him from the tree, the other he only brushes.
    /// </summary>
    [Theory]
    [InlineData(1.4f, true)]                                // he only touches the mat
    [InlineData(0.8f, false)]
    public void TheArrowLeadsHimToATreeUnlessHeStandsOnAMat(float x, bool isFelled)
    {
        using var arena = new Arena(
            FormattableString.Invariant($"/Palm: {{ prefab: Palm, position: 0 0 4 }}\n/Store: {{ prefab: StandPad, position: {x} 0 1, EntityId: Store, ResourceStorage:, ResourceSender: }}"),
            prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        var palm = arena.Get<ResourceEmitter>("Palm");
        HintArrow.Create(palm.Transform.Position + 5 * Vector3.UnitY, palm.Transform.Position);
        arena.Walk(Key.Up, 0.2f);
        arena.Run(0.1f);
        // The pad has noticed him in both cases. So being among its targets is not what holds him;
        // it depends on how far onto it he stands.
        Assert.NotEmpty(arena.Get<ResourceSender>("Store").Targets);
        arena.Run(4);
        Assert.Equal(isFelled, palm.Health <= 0);
    }

    [Fact]
    public void WhoStopsBeforeASmallTreeFellsIt()
    {
        // At 0.7 of its size the tree is slimmer, and its middle is about 2.3 units from where he
        // stops; he still has to come close enough to hit it.
        using var arena = new Arena("/Tree: { prefab: LeafTree, position: 0 0 3.3, scale: 0.7 }", prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        var tree = arena.Get<ResourceEmitter>("Tree");
        HintArrow.Create(tree.Transform.Position + 5 * Vector3.UnitY, tree.Transform.Position);
        arena.Walk(Key.Up, 0.2f);
        arena.Run(4);
        Assert.Equal(0, tree.Health);
    }

    [Fact]
    public void AKeyThatIsPressedWhileHeWalksByHimselfLeadsHimOnAfterwards()
    {
        using var arena = new Arena();
        arena.Hero.Go(Vector3.UnitZ, 1);
        arena.Run(0.1f);
        // The key goes down while he is still under way and stays down. To get beyond X 3 at 5
        // units a second, he may lose no more than about 0.4 of the next second to his own walk.
        arena.World.Input.Hold(Key.Right);
        arena.Run(1);
        Assert.True(arena.Hero.Transform.Position.X > 3);
    }

    [Fact]
    public void WhoOnlyTakesTheLastStepByHimselfIsLedElsewhereAtOnce()
    {
        using var arena = new Arena();
        // With yields the player's key breaks off the walk. Z must show that he had set out, at
        // least 0.1, but stay at 1 or less although he was sent for 4.
        arena.Hero.Go(Vector3.UnitZ, 4, yields: true);
        arena.Run(0.1f);
        arena.World.Input.Hold(Key.Right);
        arena.Run(1);
        Assert.InRange(arena.Hero.Transform.Position.Z, 0.1f, 1);
    }

    [Theory]
    [InlineData("Palm")]
    [InlineData("AppleBush")]
    public void WhoStandsWhereSomethingGrowsBackStepsAside(string plant)
    {
        using var arena = new Arena($"/Plant: {{ prefab: {plant}, position: 0 0 4 }}");
        var grown = arena.World.ActiveScene.Find("Plant")!.GetComponentInChildren<NavObstacle>()!;
        // The obstacle is switched off first, so that he can be put right on the plant's place;
        // switching it on again stands for the plant growing back.
        grown.Enabled = false;
        arena.Run(0.1f);
        arena.Hero.Agent.Warp(grown.Transform.Position);
        arena.Run(1);
        Assert.InRange(Vector3.Distance(arena.Hero.Transform.Position, grown.Transform.Position), 0, 0.2f);
        grown.Enabled = true;
        arena.Run(1);
        // He must be out of the obstacle's radius, yet no farther than 1.5 units, so he steps
        // aside and does not run off.
        Assert.InRange(Vector3.Distance(arena.Hero.Transform.Position, grown.Transform.Position), grown.Radius, 1.5f);
        var place = arena.Hero.Transform.Position;
        arena.Run(1);
        // The comparison is exact: once outside he has to rest, and not be pushed about any more.
        Assert.Equal(place, arena.Hero.Transform.Position);
    }

    [Fact]
    public void WhoSeemsToStandAtABroadPatchCutsIt()
    {
        // He gets no key here. The middle of the patch is 3 units from him, and he still has to
        // cut it down to nothing within 5 seconds.
        using var arena = new Arena("/Grain: { prefab: GrainPatch, position: 0 0 3 }", prepare: save => save.UnlockUpgrade(UpgradeType.Sickle));
        arena.Run(5);
        Assert.Equal(0, arena.Get<ResourceEmitter>("Grain").Health);
    }

    [Fact]
    public void WhoStopsOnSoftGroundDigsAlsoBehindHim()
    {
        using var arena = new Arena(
            "/Finds: { ResourceHoleManager:, FossilResourceHoleDropController: }\n/Hole: { prefab: Hole, EntityId: A, position: 0 0 -1 }",
            prepare: save => save.UnlockUpgrade(UpgradeType.Shovel));
        // The hole lies at Z -1 and this short walk leads away from it, to about Z 0.5, so he
        // stops with it some 1.5 units behind him.
        arena.Walk(Key.Up, 0.1f);
        arena.Run(4);
        Assert.Equal(1, arena.Save.CollectedHoleCount);
    }

    [Fact]
    public void NewToolsFallAtHisFeet()
    {
        // The axe is in the save from the start and must not fall; only what is unlocked during
        // play does, which is why the pickaxe is alone in the list below.
        using var arena = new Arena(prepare: save => save.UnlockUpgrade(UpgradeType.Axe));
        arena.Save.UnlockUpgrade(UpgradeType.Pickaxe);
        // This upgrade brings no tool but an inventory item, so it turns up in the other factory,
        // as the wooden sword.
        arena.Save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        Assert.Equal([UpgradeType.Pickaxe], ToolResourceFactory.Instance.ActiveProducts.Select(tool => tool.Type));
        Assert.Equal(["wooden_sword"], InventoryResourceFactory.Instance.ActiveProducts.Select(item => item.Type));
        arena.Run(3);
        Assert.True(arena.Save.ContainsInventoryItem("wooden_sword"));
    }

    [Fact]
    public void MoreStrengthHealsNothingAndHurtsNobody()
    {
        using var arena = new Arena();
        var health = arena.Hero.Health;
        Assert.True(health.IsHealthFull());
        health.Value = 40;
        // The second lets the effects of the drop to 40 appear, so that they are part of the count
        // taken next.
        arena.Run(1);
        var hits = CustomVfxFactory.Instance.ActiveProducts.Count;
        // The new level raises the full health to 125 and leaves the 40 as it is. No time passes
        // before the checks, so a new hit effect could only come from this call.
        arena.Save.AddLevel(UpgradeType.PlayerHealth);
        Assert.Equal(40, health.Value);
        Assert.Equal(125, health.InitialValue);
        Assert.Equal(hits, CustomVfxFactory.Instance.ActiveProducts.Count);
    }

    [Fact]
    public void AFoundHelmetIsSeenOnHimAtOnceAndLooksLikeNoBlow()
    {
        using var arena = new Arena();
        // The bar has to be there before the helmet is found, as the test is about how a visible
        // bar takes the change.
        arena.Hero.Health.ShowHealthBar();
        arena.Save.CollectItem(new EquipmentItem("golden_helmet", ItemRarity.Common, 1), "test");
        Assert.Equal("golden_helmet", Assert.Single(arena.Hero.GetComponentsInChildren<WornModel>()).Id);
        var bar = Assert.Single(HealthBarFactory.Instance.ActiveProducts);
        // His health was full, and now fills less than 0.6 of the bar, though nobody has struck
        // him.
        Assert.True(bar.Value < 0.6f);
        // All fills stand at the same value at once, so none trails behind the others as if he had
        // lost health.
        Assert.All(bar.GetComponentsInChildren<BarFill>(), fill => Assert.Equal(bar.Value, fill.Amount));
    }

    [Fact]
    public void FishComeByTheHourAsLongAsTheBagHasRoom()
    {
        using var arena = new Arena(prepare: save =>
        {
            // The time is in seconds, so this is two and a half hours. Only whole hours count: 2
            // times 5 gives the 10 fish below, and the half hour is kept for later.
            save.GetResourceMineContainer(ResourceStorage.PlayerStorageName).UpdateLastIterationTime(2.5f * 3600);
            // The old hook brings five fish an hour.
            save.EnsureItemEquipped("old_hook", ItemRarity.Common);
        });
        arena.Run(0.1f);
        Assert.Equal(10, Fish());
        arena.World.Clock.SkipCalendar(TimeSpan.FromMinutes(29));
        arena.Run(0.1f);
        Assert.Equal(10, Fish());
        // The last minute completes the third hour, 2:30 + 0:29 + 0:01, and brings the next five.
        arena.World.Clock.SkipCalendar(TimeSpan.FromMinutes(1));
        arena.Run(0.1f);
        Assert.Equal(15, Fish());

        // Beside 15 fish the wood takes up the bag. Five hours would be worth 25 fish, yet the
        // count ends at 20 even after the wood is gone, so what found no room is not made up for.
        arena.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 15, "test");
        arena.World.Clock.SkipCalendar(TimeSpan.FromHours(5));
        arena.Run(0.1f);
        arena.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 15, "test");
        arena.Run(0.1f);
        Assert.Equal(20, Fish());

        int Fish() => arena.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Fish);
    }

    [Fact]
    public void HisBagHoldsWhatHeSeesPiledUp()
    {
        using var arena = new Arena();
        var pile = arena.Scene.Find("Hero/Body/backpack/Load")!.Transform;
        Assert.Equal(0, Pieces());
        arena.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, 15, "test");
        arena.Run(0.5f);
        // 15 stones show as 3 pieces, so the pile gives an impression of the load and not its
        // exact number.
        Assert.Equal(3, Pieces());
        Assert.Same(arena.World.Content.Find<ModelRecipe>("Stone"), pile.GetChild(0).SceneObject.GetComponent<Model>()!.Shape);

        // Only active children count, as the pile may hold pieces that are not shown.
        int Pieces() => pile.Children.ToArray().Count(piece => piece.SceneObject.IsActive);
    }

    [Fact]
    public void PlacesFeelHimComeAndGo()
    {
        // The box reaches from Z 2 to Z 4. Going up he passes through to about 5, which gives true
        // and false; coming back 3 units he ends at its near edge, which gives the second true.
        using var arena = new Arena("""
            /Button: { position: 0 0 3, layer: PlayerTrigger, BoxCollider: { size: 2 2 2, isTrigger: true }, PlayerTrigger:, PlayerActionTrigger: }
            """);
        var (felt, once) = (new List<bool>(), 0);
        arena.Get<PlayerTrigger>("Button").Triggered += felt.Add;
        arena.Get<PlayerActionTrigger>("Button").Triggered += _ => once++;
        arena.Walk(Key.Up, 1);
        arena.Walk(Key.Down, 0.6f);
        Assert.Equal([true, false, true], felt);
        // The action trigger has answered one time only, although he has come in twice.
        Assert.Equal(1, once);
    }

    [Fact]
    public void AWalkTakesNoMemory()
    {
        using var arena = new Arena();
        // Walking both ways beforehand lets everything that is made only once be made before the
        // measurement. Down stays held, so he is still walking while the memory is counted.
        arena.World.Input.Hold(Key.Up);
        arena.Run(1);
        arena.World.Input.Release(Key.Up);
        arena.World.Input.Hold(Key.Down);
        arena.Run(1);
        // Each sound is something new.
        arena.Get<CharacterAudioEmitter>("Hero/Body").Source!.Enabled = false;
        Assert.Equal(0, Memory.TakenBy(() => arena.Run(0.5f)));
    }

    [Fact]
    public void EachToolCanLieOnTheGround()
    {
        using var arena = new Arena();
        UpgradeType[] tools =
        [
            UpgradeType.Axe, UpgradeType.Pickaxe, UpgradeType.Sickle, UpgradeType.Shovel, UpgradeType.FishingRod, UpgradeType.HuntTool,
            UpgradeType.SeedTool, UpgradeType.SwimmingTool, UpgradeType.TridentTool, UpgradeType.NewAxe, UpgradeType.NewPickaxe,
        ];
        // No time runs here; what is tested is that Create can make a tool of each listed type and
        // gives it that type.
        foreach (var tool in tools)
            Assert.Equal(tool, ToolResource.Create(tool, new Vector3(9, 0, 9)).Type);
    }

    [Fact]
    public void TallGrainRustlesUnderHisFeet()
    {
        using var arena = new Arena("/Grain: { prefab: GrainPatch, position: 5 0 0 }");
        var feet = arena.Hero.GetComponentInChildren<CharacterAudioEmitter>()!;
        // The sound may still be null before his first step, which passes here as well.
        Assert.NotEqual("StepCorn", feet.StepSfx?.Name);
        arena.Hero.Agent.Warp(new Vector3(5, 0, 0));
        // He is set down in the grain and takes no step, so the ground alone must change the
        // sound.
        arena.Run(0.1f);
        Assert.Equal("StepCorn", feet.StepSfx?.Name);
    }

    [Fact]
    public void PlanksSoundHollowUnderHisFeet()
    {
        // The box spans X 2 to 8, and its top lies at 0.2 + 0.18 = 0.38.
        using var arena = new Arena("/Planks: { position: 5 0.2 0, BoxCollider: { size: 6 0.36 6 } }");
        var feet = arena.Hero.GetComponentInChildren<CharacterAudioEmitter>()!;
        arena.Walk(Key.Right, 0.5f);
        Assert.Equal("StepGrass", feet.StepSfx?.Name);
        // From X 4 the next half second brings him to about 6.5, so he has planks under him all
        // the way.
        arena.Hero.Agent.Warp(new Vector3(4, 0, 0));
        arena.Walk(Key.Right, 0.5f);
        Assert.Equal("StepWood", feet.StepSfx?.Name);
    }
}

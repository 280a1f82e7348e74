using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HintArrowTests
{
    [Fact]
    public void TheArrowPointsAtThePadAndMakesRoomForWhoStandsOnIt()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        level.Save.Backpack.AddResource(ResourceType.Wood, 20, "test");
        player.Rest(4);
        var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_01")[0].Transform;
        var arrow = level.World.Find<HintArrow>()!.Transform;
        Assert.InRange((arrow.Position - pad.Position).Length(), 0, 1.5f);      // over the little flag
        Assert.Equal(1, arrow.LocalScale.X);

        // Who stops a step too early is told to go on, and sees the price only where he is served.
        var load = level.Save.Backpack.GetResource(ResourceType.Wood);
        player.WalkTo(pad.Position - 3.2f * Vector3.UnitZ);
        player.Rest(2);
        Assert.Equal((null, 1f), (Airspace.Current.Site?.ProductId, arrow.LocalScale.X));
        Assert.InRange(level.Save.Backpack.GetResource(ResourceType.Wood), load, 100);
        player.WalkTo(pad.Position - 2.1f * Vector3.UnitZ);
        player.Rest(0.4f);
        Assert.Equal("Cell_01", Airspace.Current.Site?.ProductId);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
        player.Rest(2);
        Assert.True(level.Save.Backpack.GetResource(ResourceType.Wood) < load);
    }

    /// <summary>The camera shows the site that lacks two logs, and he may run on while it turns home.</summary>
    [Fact]
    public void NobodyIsSentToASiteThatHeHasSeenBeforeHeHasWhatItLacks()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Dynamic-PurchaseCell-Cell_01");
        level.Save.Backpack.AddResource(ResourceType.Wood, 6, "test");
        new Player(level).Begin();
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_01")[0].Transform.Position;
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance!.IsShowing, 5), "The site is not shown.");
        Assert.Equal(site, level.World.Find<HintArrow>()!.Goal);
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance is { IsAway: true, IsShowing: false }, 5));
        level.Run(0.1f);
        var goal = level.World.Find<HintArrow>()!.Goal;
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), palm => palm.Transform.Position == goal);
    }

    /// <summary>It would seem to point at that.</summary>
    [Fact]
    public void TheArrowGivesWayWhileTheCameraShowsSomethingElse()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        player.Rest(4);
        var arrow = HintArrow.Create(level.Hero.Position + 1.5f * Vector3.UnitX).Transform;
        level.Run(2);
        Assert.Equal(1, arrow.LocalScale.X);
        var other = level.World.CreateObject("Rocks").Transform;
        other.Position = level.Hero.Position - 7 * Vector3.UnitX;
        GameplayCamera.Instance!.FocusTarget(level.World.Find<GameSession>()!, other, 0, 2);
        level.Run(0.3f);
        Assert.True(GameplayCamera.Instance!.IsShowing);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
    }

    [Fact]
    public void WhoStopsAStepTooFarFromHisPalmSeesTheArrowAgain()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.WalkTo(level.World.Find<ToolResource>()!.Transform.Position);
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), palm => palm.Transform.Position == arrow.Goal);
        var away = Vector3.Normalize((level.World.Find<PlayerCharacter>()!.Transform.Position - arrow.Goal) with { Y = 0 });
        var aside = Vector3.Cross(Vector3.UnitY, away);
        // Who has walked past it does not take the last step by himself.
        player.WalkTo(arrow.Goal + 2.9f * away - 3 * aside);
        player.WalkTo(arrow.Goal + 2.9f * away + 0.6f * aside);
        player.Rest(2);
        Assert.Equal(0, level.Save.Backpack.GetResource(ResourceType.Wood));
        Assert.Equal(1, arrow.Transform.LocalScale.X);
    }

    /// <summary>The top of a high tree is out of the picture then, and he is too near for the compass.</summary>
    [Theory]
    [InlineData("Dynamic-CollectResource-Wood-5")]
    [InlineData("Dynamic-PurchaseCell-Cell_01")]
    [InlineData("Dynamic-CollectResource-Stone-12")]
    [InlineData("Dynamic-CollectResource-Sakura-20")]
    public void WhoStandsOutOfReachBeforeHisGoalSeesTheArrow(string mission)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        if (level.World.Find<ToolResource>() is { } axe)
            player.WalkTo(axe.Transform.Position);
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        foreach (var away in (float[])[2.9f, 3.4f])
        {
            level.Hero.GetComponent<NavAgent>()!.Warp(arrow.Goal - away * Vector3.UnitZ);
            player.Rest(2);
            Assert.Equal(1, arrow.Transform.LocalScale.X);
            var seen = GameplayCamera.Instance!.Camera.WorldToScreen(arrow.GetComponentInChildren<Model>()!.Bounds.Center);
            Assert.True(new Rect(Vector2.Zero, new Vector2(1280, 720)).Contains(new Vector2(seen.X, seen.Y)), $"The arrow hangs out of the picture at {seen}.");
        }
    }

    /// <summary>His goal is close below him in the picture, so the arrow over it would hide him.</summary>
    [Theory]
    [InlineData("Dynamic-CollectResource-WinterTree-20", 3)]
    [InlineData("DI_53_Clear_Camp", 2.3f)]
    public void WhoStandsBehindHisGoalIsNotCovered(string mission, float away)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        level.Save.Backpack.AddResource(ResourceType.Sakura, 60, "test");         // for a bridge
        var player = new Player(level);
        player.Begin();
        player.Rest(6);
        var arrow = level.World.Find<HintArrow>()!;
        level.Hero.GetComponent<NavAgent>()!.Warp(arrow.Goal + away * Vector3.UnitZ);
        player.Rest(3);
        Assert.True(arrow.Transform.LocalScale.X > 0.4f, "There is no arrow.");
        var (camera, shape) = (GameplayCamera.Instance!.Camera, arrow.GetComponentInChildren<Model>()!.Bounds);
        var (middle, feet) = (camera.WorldToScreen(shape.Center), camera.WorldToScreen(level.Hero.Position));
        Assert.True(middle.Y < feet.Y - 0.5f * Airspace.Current.Metre, $"The arrow at {middle} covers him at {feet}.");
    }

    /// <summary>It leans back, and there stands the wall.</summary>
    [Fact]
    public void NoHouseCoversTheArrowAtItsDoor()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Upgrade_Axe_4");
        level.Save.ChangeMoney(1000, "test");
        var player = new Player(level);
        player.Begin();
        player.Rest(8);
        var arrow = level.World.Find<HintArrow>()!;
        level.Hero.GetComponent<NavAgent>()!.Warp(arrow.Goal - 4 * Vector3.UnitZ);
        player.Rest(2);
        var (eye, shape) = (GameplayCamera.Instance!.Camera.Transform.Position, arrow.GetComponentInChildren<Model>()!.Bounds);
        var walls = IslandMissionsSet.Instance!.GetResourceReceiversByName("House")[0].GetComponentInParent<UnlockableByResource>()!.Object.GetComponentsInChildren<Model>();
        Assert.NotEmpty(walls);
        foreach (var part in (Vector3[])[shape.Min, shape.Center, shape.Max])
            Assert.DoesNotContain(walls, wall => Hides(wall, part));

        bool Hides(Model wall, Vector3 part)
        {
            var (start, end) = (0f, 1f);
            return wall.Bounds.Cut(eye, part - eye, ref start, ref end);
        }
    }

    /// <summary>The tree behind the cliff is near only for a bird, and the ones that he has felled grow back while he is on his way.</summary>
    [Fact]
    public void TheArrowStaysWithATreeThatHeCanFellUntilHeIsThere()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_P2");
        var player = new Player(level);
        player.Begin();
        level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        var here = new Vector3(-13, 0, 11.6f);
        foreach (var palm in level.World.FindAll<ResourceEmitter>().Where(palm => palm.ResourceType == ResourceType.Wood && Vector3.Distance(palm.Transform.Position, here) < 10))
        {
            level.Save.SetEmitterReviveTime(palm.StaticObjectId, level.World.Clock.UtcNow.AddSeconds(10));
            palm.Health = 0;
            palm.StartRevive(null);
        }
        level.Hero.GetComponent<NavAgent>()!.Warp(here);
        player.Rest(8);
        var goal = Goal();
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), palm => palm is { ResourceType: ResourceType.Wood, Health: > 0 } && palm.Transform.Position == goal);
        Assert.InRange(Nearest.MeasureWay(goal), 10, 28);
        player.WalkTo(goal, 3, () => Goal() != goal);
        Assert.Equal(goal, Goal());

        Vector3 Goal() => level.World.Find<HintArrow>()!.Goal;
    }

    /// <summary>His way to the far tree leads around a cliff, past the other one.</summary>
    [Fact]
    public void WhoFollowsTheArrowIsNotTurnedBackToATreeThatIsALittleNearer()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_P2");
        new Player(level).Begin();
        var palms = level.World.FindAll<ResourceEmitter>().ConvertAll(static palm => palm.Transform);
        level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(-3.9f, 0, 11.6f));
        level.World.Input.Hold(Key.Up);
        level.Run(0.1f);
        Assert.False(Nearest.IsWorthATurn(At(-13, 19.4f), At(-12, 27)));

        Transform At(float x, float z) => palms.Find(palm => Vector3.Distance(palm.Position, new Vector3(x, 0, z)) < 0.1f)!;
    }

    [Fact]
    public void WhatAKitchenHoldsDoesNotHideTheWayForLong()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Open_Crown");
        var player = new Player(level);
        player.Begin();
        var kitchen = Assert.Single(level.World.FindAll<ResourceProcessingFactory>(), factory => factory.TargetResourceType == ResourceType.Syrup);
        player.WalkTo(kitchen.Transform.Position - 3.4f * Vector3.UnitZ);
        var arrow = HintArrow.Create(kitchen.Transform.Position + new Vector3(4.9f, 0, -3.6f)).Transform;
        player.Rest(2);
        Assert.InRange(arrow.LocalScale.X, 0, 0.1f);
        player.Rest(2);
        Assert.Equal(1, arrow.LocalScale.X);
    }

    [Fact]
    public void ATouchOnTheCardOfWhatIsDoneLeadsNobodyBack()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-Stone-12");
        new Player(level).Begin();
        level.Run(8);
        Assert.NotNull(level.World.Find<HintArrow>());
        MissionsManager.Instance!.CurrentMission!.ForceComplete();
        level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Task")!.GetComponent<LoomButton>()!);
        level.Run(0.2f);                // before the next mission begins
        Assert.Null(level.World.Find<HintArrow>());
    }

    [Fact]
    public void WhoHasNothingToSellIsLedToThePalmsUntilHeHasEnough()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Sell_Wood_1");
        level.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, level.Save.Backpack.GetResource(ResourceType.Wood), "test");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        Assert.True(IsAtPalm());
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 3, "test");
        level.World.Find<SellResourceMissionCondition>()!.UpdateHintArrow();
        player.Rest(2);
        Assert.True(IsAtPalm());
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 17, "test");
        player.Rest(2);
        Assert.False(IsAtPalm());

        bool IsAtPalm() => level.World.Find<HintArrow>() is { } arrow && level.World.FindAll<ResourceEmitter>().Exists(palm => palm.Transform.Position == arrow.Goal);
    }

    [Fact]
    public void OnAHuntItStaysOverTheNearestBoar()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Hunt_Boars_1");
        var player = new Player(level);
        player.Begin();
        Assert.True(player.Wait(() => level.World.Find<HintArrow>() is not null && AIAnimalFactory.Instance.ActiveProducts.Count > 1, 20), "No arrow comes.");
        player.Rest(3);
        for (var i = 0; i < 3; i++)
        {
            player.Rest(2);
            var (hero, goal) = (level.Hero.Position, level.World.Find<HintArrow>()!.Goal);
            var quarry = AIAnimalFactory.Instance.ActiveProducts.Select(static boar => boar.Transform.Position)
                .Concat(ResourceFactory.Instance.ActiveProducts.Where(static meat => meat.IsReadyToCollect()).Select(static meat => meat.Transform.Position)).ToList();
            Assert.Contains(quarry, place => Vector3.Distance(place, goal) < 0.3f);
            Assert.True(Vector3.Distance(goal, hero) < quarry.Min(place => Vector3.Distance(place, hero)) + 6);
        }
    }

    [Theory]
    [InlineData("Dynamic-CollectResource-Wool-12", AIAnimalType.Sheep, "Cell_G1/Land/SheepFarm/Building", "Out")]
    [InlineData("Dynamic-CollectResource-Egg-8", AIAnimalType.Chicken, "Cell_G3/Land/ChickenFarm/Building", "Nests")]
    public void AtAFarmItLeadsToAnAnimalToTheDoorAndToWhatThatGives(string mission, AIAnimalType type, string farm, string shelf)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        var building = level.World.Scenes.Select(scene => scene.Find(farm)).First(static found => found is not null)!;
        var (door, catcher) = (building.Find("In")!.Transform.Position, level.World.Find<PlayerAnimalCatcher>()!);
        for (var tries = 0; tries < 30 && Distance(door) > 0.5f; tries++)
        {
            Assert.True(player.Wait(() => Distance(door) < 0.5f || Animals().Any(animal => Distance(animal.Transform.Position) < 0.5f), 5), "It leads to no animal.");
            if (Distance(door) > 0.5f)
                level.Visit(Animals().MinBy(animal => Distance(animal.Transform.Position))!.Transform);
            player.Rest(0.6f);
        }
        Assert.NotEmpty(catcher.CoughtAnimals);
        level.Visit(building.Find("In")!.Transform);
        Assert.True(player.Wait(() => Distance(building.Find(shelf)!.Transform.Position) < 1.5f, 3), "It does not lead to the goods.");

        IEnumerable<AIBaseAnimal> Animals() => AIAnimalFactory.Instance.ActiveProducts.Where(animal => animal.Type == type);
        float Distance(Vector3 place) => level.World.Find<HintArrow>() is { } arrow ? Vector3.Distance(arrow.Goal, place) : float.PositiveInfinity;
    }

    [Theory]
    [InlineData("DI_46_Fish_Herring", ResourceType.Herring)]
    [InlineData("DI_46_Fish_Feast", ResourceType.Crab, ResourceType.Shrims)]
    public void ItStaysOverAFishThatFlees(string mission, params ResourceType[] types)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        Assert.True(player.Wait(() => level.World.Find<HintArrow>() is not null, 20), "No arrow comes.");
        for (var i = 0; i < 4; i++)
        {
            player.Rest(2);
            var goal = level.World.Find<HintArrow>()!.Goal;
            Assert.Contains(FishResourceFactory.Instance.ActiveProducts, fish => types.Contains(fish.ResourceType) && Vector3.Distance(fish.Transform.Position, goal) < 0.3f);
        }
    }

    [Fact]
    public void TheCompassShowsTheWayOnlyWhileTheArrowIsOutOfThePicture()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        level.Save.Backpack.AddResource(ResourceType.Wood, 20, "test");
        player.Rest(4);
        var compass = level.World.Find<HintCompass>()!;
        player.WalkTo(new Vector3(9, 0, 0));
        Assert.InRange(Vector2.Dot(compass.Direction, Vector2.Normalize(new Vector2(-1, 0.7f))), 0.9f, 1);
        player.WalkTo(new Vector3(0, 0, 6));
        Assert.Equal(default, compass.Direction);
    }

    /// <param name="least">Of the way that it shows, from -1 for left to 1 for right; like the next.</param>
    [Theory]
    [InlineData("Dynamic-PurchaseCell-Cell_10", 14.2f, 4.35f, 0.3f, 0.9f)]      // the way to the flag on his right begins with a step to the left, around a rock
    [InlineData("Build_Museum", 26, 24, -1, -0.3f)]                             // he sees the site from behind the tower, but between them are a fence and the sea
    public void TheCompassPointsAtAGoalThatHeSeesUnlessTheWayLeadsBack(string mission, float x, float z, float least, float most)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        foreach (var part in MissionsManager.Instance!.CurrentMission!.Condition!.WantedGoods)
            level.Save.Backpack.AddResource(part.Type, part.Count, "test");
        player.Rest(4);
        level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(x, 0, z));
        player.Rest(1);
        Assert.InRange(level.World.Find<HintCompass>()!.Direction.X, least, most);
    }

    /// <summary>He stands there to read what it holds.</summary>
    [Theory]
    [InlineData(-30, 0)]
    [InlineData(-30, -8)]
    [InlineData(30, 0)]
    public void TheCompassCoversNoCardOfAWorkshop(float east, float north)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        level.Hero.GetComponent<NavAgent>()!.Warp(MillWork.FindPad(Mills.Find(ResourceType.WoodenPlank)!).Position + new Vector3(2.7f, 0, 0.5f));
        player.Rest(4);
        level.World.Find<HintArrow>()!.Initialize(level.Hero.Position + new Vector3(east, 0, north));
        player.Rest(1);
        var needle = level.World.Find<HintCompass>()!.SceneObject.Find("Needle")!;
        Assert.Equal(1, needle.GetComponent<Group>()!.Alpha);
        var (middle, half) = (needle.GetComponentInParent<Canvas>()!.GetScreenPoint(needle.Transform.Position), new Vector2(35));
        var cards = level.World.FindAll<LivelyCard>().FindAll(static card => card.SceneObject.Name == "Stock" && card.GetComponent<Group>()!.Alpha == 1);
        Assert.Equal(2, cards.Count);
        foreach (var box in cards.ConvertAll(static card => card.GetComponent<Box>()!))
            Assert.False(new Rect(See(box, box.Rect.Min), See(box, box.Rect.Max)).Overlaps(new Rect(middle - half, middle + half)), $"It covers {box.SceneObject.Path}.");

        static Vector2 See(Box box, Vector2 corner)
        {
            var seen = GameplayCamera.Instance!.Camera.WorldToScreen(box.Transform.TransformPoint(new Vector3(corner, 0)));
            return new Vector2(seen.X, seen.Y);
        }
    }

    [Theory]
    [InlineData("DI_51_Dig_Holes")]
    [InlineData("DI_46_Collect_Oysters")]
    public void WhoGoesToAnotherOfSeveralLikePlacesFindsItThere(string mission)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        level.Run(4);
        var first = Goal();
        var other = level.World.FindAll<BaseResourceEmitter>().Where(IsLike).MaxBy(place => Vector3.Distance(place.Transform.Position, first))!.Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(other + 3.4f * Vector3.UnitX);        // out of reach
        level.Run(1);
        Assert.Equal(other, Goal());

        Vector3 Goal() => level.World.Find<HintArrow>()!.Goal;
        bool IsLike(BaseResourceEmitter place) => place is { Health: > 0, SceneObject.IsActiveInHierarchy: true } && Nearest.CanWalkTo(place.Transform.Position)
            && (place is ResourceHoleEmitter || place is ResourceEmitter { ResourceType: var type } && Needs.Of(type).IsAskedFor);
    }

    /// <summary>Others are about as near behind the hill, out of the picture. The turtle leaves its ring for nobody.</summary>
    [Theory]
    [InlineData("Build_TrainingYard", 1.7f, 10.6f)]
    [InlineData("Build_Sawmill", 4.8f, 13.4f)]
    [InlineData("Build_Sawmill", 0, 13)]
    public void ItLeadsToTheRocksThatHeSees(string mission, float x, float z)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(1280, 720) } });
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(x, 0, z));
        player.Rest(3);
        Assert.InRange(Nearest.Source(ResourceType.Stone, null)!.Position.Z, 21, 23);
    }

    [Fact]
    public void NobodyIsSentFarAroundAFoe()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Build_AlienFruitFactory");
        new Player(level).Begin();
        level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(12, 0, 5.5f));
        var near = Find();
        AIEnemy.Create(AIEnemyType.Ghost, near + new Vector3(3, 0, 4), Quaternion.Identity, disableDrop: true);
        Assert.Equal(near, Find());

        static Vector3 Find() => Nearest.ResourceEmitter(ResourceType.WoodenPlank, includeNonReady: false)!.Transform.Position;
    }

    [Fact]
    public void ATallWindowShowsThePortalBehindTheCliffButTheCompassTheWayToItsBridge()
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(540, 1170) } });
        level.SkipTo("SetPortalStone_Red");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var portal = level.World.Find<HintArrow>()!.Goal;
        level.Hero.GetComponent<NavAgent>()!.Warp(portal - new Vector3(3, 0, 15));
        player.Rest(2);
        Assert.InRange(level.World.Find<HintCompass>()!.Direction.X, 0.3f, 1);
    }

    [Fact]
    public void WhatGrowsWhereALampWillStandIsAGoalOfItsOwn()
    {
        using var level = new PlayedLevel("DistantIsland_52_Bamboo");
        var bamboo = level.World.FindAll<ResourceEmitter>().Find(static plant => plant.GetComponentInParent<UnlockableByResource>() is not null)!;
        var way = level.World.CreateObject("Way").AddComponent<FocusCameraMissionAction>();
        way.SetTarget(bamboo.Transform, static place => place);
        way.TryShowHints();
        Assert.Equal(bamboo.Transform.Position, level.World.FindAll<HintArrow>()[^1].Goal);
    }

    /// <summary>To a place that nobody sees from where he has just set out.</summary>
    private static FocusCameraMissionAction CreateWayAfar(PlayedLevel level)
    {
        level.WakeUp();
        level.Walk(Key.Up, 0.1f);
        level.Run(3);
        var (way, place) = (level.World.CreateObject("Way").AddComponent<FocusCameraMissionAction>(), level.World.CreateObject("Place").Transform);
        place.Position = new Vector3(60, 0, 6);
        way.SetTarget(place, static place => place);
        return way;
    }

    /// <summary>Who comes out of a cave and walks off knows the place already.</summary>
    [Fact]
    public void WhoWalksOnIsShownTheWayAtHisNextRestUnlessHeKnowsIt()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        foreach (var isShown in (bool[])[true, false])
        {
            way.Execute(useDelay: true);
            level.World.Input.Hold(Key.Left);
            Assert.False(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 5));
            level.World.Input.Release(Key.Left);
            Assert.Equal(isShown, level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 3));
            level.Run(4);
        }
    }

    [Fact]
    public void WhoHasBegunWithItIsNotTakenAwayToSeeWhereThatIs()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        var deed = way.SceneObject.AddComponent<Deed>();
        way.Execute(useDelay: true);
        level.Walk(Key.Left, 2);
        deed.CurrentValue++;
        Assert.False(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 4));
    }

    [Fact]
    public void TheCameraLeavesNobodyWhoHasAnOfferBeforeHim()
    {
        using var level = new PlayedLevel("TestGround");
        var way = CreateWayAfar(level);
        var offer = UpgradeControlButton.Create(Location.Instance!.PlayerCharacter!.MessageAnchor);
        way.Execute(useDelay: true);
        Assert.False(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 6), "It flies off by itself.");
        offer.HideAndDestroy();
        Assert.True(level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 4), "He is never shown the place.");
    }

    [Fact]
    public void TheCameraLeavesNobodyWhoDigsBeforeHeHasWhatHeFound()
    {
        using var level = new PlayedLevel("TestGround");
        level.WakeUp();
        level.Run(1);
        level.World.CreateObject("Finds").AddComponent<FossilResourceHoleDropController>();
        level.Save.IsFirstEquippedItemWasSpawned = true;
        level.Save.UnlockUpgrade(UpgradeType.Shovel);
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.Find<ResourceHoleEmitter>()!.Transform.Position);
        Assert.True(level.World.RunUntil(() => level.Save.CollectedHoleCount == 1, 5), "He does not dig.");
        Assert.True(level.World.RunUntil(static () => Eye.IsFree(Attention.Concerns), 5), "No news ever reach him.");
        Assert.Contains(level.Save.Backpack.UniqueCollectedResources, ResourceHelper.IsFossil);
    }

    /// <summary>A step now and then, between which the camera gets no time to leave, is a way too.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(9, false)]
    public void TheCameraLeavesWhoHasStoodAndWaitedButNotWhoHasLongWalkedOn(int steps, bool isShown)
    {
        using var level = new PlayedLevel("TestGround");
        CreateWayAfar(level).Execute(useDelay: true);
        for (var i = 0; i < 9; i++)
        {
            if (i < steps)
                level.Walk(i % 2 == 0 ? Key.Left : Key.Right, 0.8f);
            else
                Doings.Current.NoteShot();                // he has something before him
            level.Run(0.3f);
            Assert.False(GameplayCamera.Instance!.IsAway);
        }
        Assert.Equal(isShown, level.World.RunUntil(static () => GameplayCamera.Instance!.IsAway, 5));
    }

    [Fact]
    public void TheArrowHopsOverWhatTheCameraShows()
    {
        using var level = new PlayedLevel("TestGround");
        var way = level.World.CreateObject("Way").AddComponent<FocusCameraMissionAction>();
        foreach (var x in (float[])[4, -4])
        {
            var tree = level.World.CreateObject("Tree").Transform;
            tree.Position = new Vector3(x, 0, 0);
            way.SetTarget(tree, static place => place);
            way.Execute();
            Assert.Equal(tree.Position, Assert.Single(level.World.FindAll<HintArrow>()).Goal);
        }
    }

    [Fact]
    public void TheArrowLeadsFromTheTreesToTheFactoryAndThereFromOnePadToTheOther()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var factory = Mills.Find(ResourceType.WoodenPlank)!;
        var supply = MillWork.FindPad(factory);
        foreach (var wood in (int[])[0, 12, 39])
        {
            // The first tree gives too little for all planks.
            level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
            level.Save.Backpack.AddResource(ResourceType.Wood, wood, "test");
            player.Rest(1);
            Assert.Contains(level.World.FindAll<ResourceEmitter>(), tree => tree.ResourceType == ResourceType.Wood && tree.Transform.Position == level.World.Find<HintArrow>()!.Goal);
        }
        level.Save.Backpack.AddResource(ResourceType.Wood, 1, "test");
        player.Rest(1);
        Assert.Equal(supply.Position, level.World.Find<HintArrow>()!.Goal);
        level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        supply.GetComponent<ResourceStorage>()!.AddResource(ResourceType.Wood, 6, force: true);
        player.Rest(1);
        Assert.NotEqual(supply, MillWork.FindPad(factory));
        Assert.Equal(MillWork.FindPad(factory).Position, level.World.Find<HintArrow>()!.Goal);
        // So does the tip at a building site.
        Assert.Same(MillWork.FindPad(factory), new ResourceTip(ResourceType.WoodenPlank).Target);
    }

    [Fact]
    public void AMillThatCouldNotMakeEnoughIsFilledBeforeHeTakesWhatIsReady()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var mill = Mills.Find(ResourceType.WoodenPlank)!;
        var (supply, store) = (mill.SceneObject.Find("In")!.GetComponent<ResourceStorage>()!, mill.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!);
        store.AddResource(ResourceType.WoodenPlank, 3);
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        level.Save.Backpack.AddResource(ResourceType.Wood, 60, "test");
        player.Rest(1);
        Assert.Equal(supply.Transform.Position, level.World.Find<HintArrow>()!.Goal);
        store.AddResource(ResourceType.WoodenPlank, 17, force: true);
        player.Rest(1);
        Assert.Equal(store.Transform.Position, level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void InACampItLeadsToWhoeverIsLeft()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Destroy_Camp_1");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        Assert.Equal(new Vector3(2, 0, 29), level.World.Find<HintArrow>()!.Goal);
        var foes = level.World.FindAll<AIEnemy>().FindAll(static foe => foe.EntityId.Id.StartsWith("camp1_", StringComparison.Ordinal));
        foreach (var foe in foes.Skip(1))
            foe.Health!.TakeDamage(null, 1e6f, critical: false, respawnAtNearestPoint: false);
        player.Rest(1);
        Assert.Equal(foes[0].Transform.Position, level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void ItHangsRightOverATower()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_48_Destroy_Camp");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var arrow = level.World.Find<HintArrow>()!;
        var tower = level.World.FindAll<EnemyBuilding>().MinBy(tower => Vector3.Distance(tower.Transform.Position, arrow.Goal))!;
        Assert.InRange(arrow.Transform.Position.Y - tower.GetComponentsInChildren<Model>().Max(model => model.Bounds.Max.Y), 0, 0.5f);
    }

    /// <summary>A foe stands up only after the arrow has come.</summary>
    [Theory]
    [InlineData("DI_47_Kill_StoneGolem")]
    [InlineData("DI_50_Clear_Camp")]
    public void ItHangsOverTheHeadOfAFoe(string mission)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        player.Rest(6);
        var arrow = level.World.Find<HintArrow>()!;
        var foe = level.World.FindAll<AIEnemy>().MinBy(foe => Vector3.Distance(foe.Transform.Position, arrow.Goal))!;
        Assert.InRange(arrow.Transform.Position.Y - foe.GetComponentsInChildren<Model>().Max(model => model.Bounds.Max.Y), -0.3f, 0.5f);
    }

    [Fact]
    public void ItLeavesTheRingToTheFight()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Kill_StoneGolem");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(-7, 0, 24));
        player.Rest(0.5f);
        Assert.InRange(level.World.Find<HintArrow>()!.Transform.LocalScale.X, 0, 0.1f);
    }

    private sealed class Deed : MissionCondition
    {
        public override int TargetValue { get; set; } = 3;

        protected override void OnInitialize()
        {
        }

        protected override void OnDeInitialize()
        {
        }
    }
}

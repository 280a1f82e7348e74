using System.Numerics;
using System.Globalization;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Store;

public sealed class ChestTests : IDisposable
{
    private const float OpeningTime = 6;                // seconds until a chest has landed, opened and given everything

    private readonly PlayedLevel _level = new("OfferGround");
    private readonly System.Numerics.Vector3 _start;

    public ChestTests()
    {
        _level.WakeUp();
        _start = _level.Hero.Position;
        GameTest.isSkipVideoAd = true;
    }

    private static T Screen<T>() where T : Component => UIScreenLayout.FindScreen<T>()!;

    public void Dispose() => _level.Dispose();

    [Fact]
    public void EveryThirdChestOffersThreeTimesItsCoins()
    {
        for (var chest = 1; chest <= 4; chest++)
        {
            var before = _level.Save.GetMoney();
            Drop(OfferResourceType.Chest);
            _level.Run(OpeningTime);
            if (chest == 3)
            {
                Assert.Equal(before, _level.Save.GetMoney());
                Click(Screen<ChestOfferScreen>(), "Panel/Offer/Video");
                _level.Run(OpeningTime);
            }
            Assert.Equal(chest == 3 ? 150 : 50, _level.Save.GetMoney() - before);
            Assert.Empty(OfferResourceFactory.Instance.ActiveProducts);
        }
    }

    [Fact]
    public void ChestsSideBySideAskOneAfterTheOther()
    {
        var before = _level.Save.GetMoney();
        _level.Save.ForcedChestMoneyXFactor = true;
        var second = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, _start - 0.5f * Vector3.UnitX, "test");
        Drop(OfferResourceType.Chest);
        _level.Run(0.2f);
        _level.Hero.GetComponent<NavAgent>()!.Warp(second.Transform.Position);
        _level.Run(OpeningTime);
        Assert.Single(UIScreenLayout.Screens);
        Click(Screen<ChestOfferScreen>(), "Panel/Offer/Video");
        _level.Run(OpeningTime);
        Assert.Equal((0, 150 + 50), (UIScreenLayout.Screens.Count, _level.Save.GetMoney() - before));
    }

    [Fact]
    public void NoChestFallsOntoAnother()
    {
        var place = _start - 6 * Vector3.UnitX;
        var present = OfferResource.Create(OfferResourceType.HomeProductChest, UpgradeType.None, place, "test");
        _level.Run(1);
        var chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, place, "test");
        _level.Run(1);
        Assert.InRange(Vector3.Distance(chest.Transform.Position, present.Transform.Position), 1.5f, 10);
    }

    [Theory]
    [InlineData("Lantern")]
    [InlineData("Camel")]
    public void NoChestFallsBehindALanternOrOntoAnAnimal(string what)
    {
        var place = _start - 6 * Vector3.UnitX;
        Assert.InRange(FromPlace(), 0, 0.5f);
        if (what == "Camel")
            _level.World.CreateObject(what).AddComponent<NavAgent>().Transform.Position = place;
        else
            _level.World.CreateObject(what).AddComponent<Model>(model => model.Shape = model.World.Content.Find<ModelRecipe>(what)).Transform.Position = place - 1.4f * Vector3.UnitZ;
        Assert.InRange(FromPlace(), 1, 8);

        float FromPlace()
        {
            var chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, place, "test");
            _level.Run(1);
            var way = Vector3.Distance(chest.Transform.Position, place);
            chest.Destroy();
            return way;
        }
    }

    [Fact]
    public void NoChestFallsWhereHeHasBusinessAndNoGoldenToolAmongNothingElse()
    {
        _level.World.Destroy(_level.World.FindAll<OfferResource>().Single().SceneObject);
        var site = Add("DigCampSite", _start - 6 * Vector3.UnitX).GetComponentInChildren<LimitedResourceReceiver>(includeInactive: true)!;
        site.SceneObject.SetActive(true);
        var place = site.Transform.Position;
        var chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, place, "test");
        _level.Run(1);
        Assert.InRange(Vector3.Distance(chest.Transform.Position, place), 2.6f, 10);
        chest.Destroy();
        // Nor does it fall where a building will stand.
        var building = site.Transform.Parent!;
        building.SceneObject.SetActive(false);
        chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, building.Position, "test");
        _level.Run(1);
        Assert.InRange(Vector3.Distance(chest.Transform.Position, building.Position), 2.6f, 10);
        chest.Destroy();
        building.SceneObject.SetActive(true);
        var hero = _level.Hero.GetComponent<ResourceCollector>()!;
        Assert.True(OfferResource.CanCreate(hero, OfferResourceType.Tool, force: true));
        for (var x = -3; x <= 3; x++)
        {
            for (var z = -3; z <= 3; z++)
                Add("TradePad", _start + new Vector3(3 * x, 0, 3 * z));
        }
        Assert.False(OfferResource.CanCreate(hero, OfferResourceType.Tool, force: true));

        SceneObject Add(string prefab, Vector3 position)
        {
            var thing = _level.World.Instantiate(_level.World.Content.FindPrefab(prefab)!);
            thing.Transform.Position = position;
            return thing;
        }
    }

    [Fact]
    public void NoChestFallsOntoAPicnic()
    {
        var place = ChestPlace.Find(_start, -Vector3.UnitX);
        _level.World.CreateObject("Picnic").AddComponent<Model>(model => model.Shape = model.World.Content.Find<ModelRecipe>("Tropical_Picnic")).Transform.Position = place;
        Assert.InRange(Vector3.Distance(ChestPlace.Find(_start, -Vector3.UnitX), place), 1.3f, 8);
    }

    [Fact]
    public void NoChestFallsBesideATideStoneThatWouldCarryTheHeroOff()
    {
        var place = ChestPlace.Find(_start, -Vector3.UnitX);
        _level.World.CreateObject("Stone").AddComponent<Teleport>().Transform.Position = place;
        Assert.InRange(Vector3.Distance(ChestPlace.Find(_start, -Vector3.UnitX), place), 3, 8);
    }

    /// <summary>A crown is as wide as a hut, and a felled palm grows again while the chest lies there.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NoChestFallsBehindTheCrownOfAPalm(bool isFelled)
    {
        var place = ChestPlace.Find(_start, -Vector3.UnitX);
        var palm = _level.World.Instantiate(_level.World.Content.FindPrefab("Palm")!);
        palm.Transform.Position = place + new Vector3(1.6f, 0, -2.6f);
        if (isFelled)
        {
            var wood = palm.GetComponent<BaseResourceEmitter>()!;
            wood.Health = 0;
            _level.Save.SetEmitterReviveTime(wood.StaticObjectId, _level.World.Clock.UtcNow.AddMinutes(1));
            wood.StartRevive(null);
            _level.Run(3);
            Assert.Equal(0, wood.Root!.LocalScale.X);
        }
        Assert.InRange(Vector3.Distance(ChestPlace.Find(_start, -Vector3.UnitX), place), 1.3f, 8);
    }

    [Fact]
    public void ChestsFindRoomInAHomeWhoseOwnerStandsOutside()
    {
        var room = new Bounds(_start + new Vector3(-14, -1, 6), _start + new Vector3(-6, 3, 14));
        var first = ChestPlace.Find(_start, Vector3.UnitZ, room);
        OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, first, "test");
        var second = ChestPlace.Find(_start, Vector3.UnitZ, room);
        Assert.Equal((true, true, true), (room.Contains(first), room.Contains(second), Vector3.Distance(first, second) > 1.5f));
    }

    [Theory]
    [InlineData("Panel/Take", 1)]
    [InlineData("Panel/More", 3)]
    public void ABagGivesTheCoinsThatItsScreenShows(string button, int factor)
    {
        var before = _level.Save.GetMoney();
        Drop(OfferResourceType.Gold);
        _level.Run(OpeningTime);
        var shown = int.Parse(Screen<BonusScreen>().SceneObject.Find("Panel/Coins/Value")!.GetComponent<Text>()!.Value, CultureInfo.InvariantCulture);
        Click(Screen<BonusScreen>(), button);
        _level.Run(OpeningTime);
        Assert.Equal((true, shown * factor), (shown > 0, _level.Save.GetMoney() - before));
    }

    [Theory]
    [InlineData(OfferResourceType.Chest, true)]
    [InlineData(OfferResourceType.Gold, false)]
    [InlineData(OfferResourceType.Tool, false)]
    public void WhatAsksSomethingFallsBesideHisWay(OfferResourceType type, bool isOnWay)
    {
        var way = -Vector3.UnitX;
        HintArrow.Create(_start + way * 12);
        var offer = OfferResource.Create(type, UpgradeType.Axe, _start + way / 2, "test");
        _level.Run(1);
        Assert.Equal(isOnWay, Vector3.Dot(offer.Transform.Position - _start, way) > 2.5f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void AllThatIsInACavesChestComesToWhoOpensIt(float secondsAway)
    {
        var before = _level.Save.GetMoney();
        _level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(4, 0, -8.1f));
        _level.World.RunUntil(() => _level.Save.Debts.Count > 0, OpeningTime);
        // He sees the first coins, and goes on.
        _level.Run(0.4f);
        _level.Walk(Key.Down, secondsAway);
        _level.Run(3);
        Assert.InRange(_level.Save.GetMoney() - before, 20, 40);
        Assert.Empty(_level.Save.Debts);
    }

    [Fact]
    public void AGoldenToolIsTakenOrStaysOnOfferForAWhile()
    {
        var hero = _level.Hero.GetComponent<ResourceCollector>()!;
        _level.Save.TutorialWasCompletedInternal(GameSettings.Instance.OffersAfterMission);
        // The chest of the cave keeps others away.
        _level.World.Destroy(_level.World.FindAll<OfferResource>().Single().SceneObject);
        _level.World.Tick();
        Drop(OfferResourceType.Tool);
        Assert.False(OfferResource.CanCreate(hero, OfferResourceType.Tool, force: true));
        _level.Run(OpeningTime);
        Assert.False(OfferResource.CanCreate(hero, OfferResourceType.Chest, force: true));
        Click(Screen<OfferScreen>(), "Panel/Close");
        _level.Run(1);
        Assert.False(OfferResource.CanCreate(hero, OfferResourceType.Tool, force: true));
        Assert.True(OfferResource.CanCreate(hero, OfferResourceType.Chest, force: true));
        _level.Run(GameSettings.Instance.OfferTime);
        Assert.True(OfferResource.CanCreate(hero, OfferResourceType.Tool, force: true));

        Drop(OfferResourceType.Tool);
        _level.Run(OpeningTime);
        Click(Screen<OfferScreen>(), "Panel/Offer/Video");
        _level.Run(1);
        Assert.Equal((float.MaxValue, true), (hero.GetDamage(UpgradeType.Axe), hero.GetDamage(UpgradeType.Pickaxe) < float.MaxValue));
    }

    [Fact]
    public void AGoldenToolIsOfferedToWhoComesForItAndNotToWhoWorksThere()
    {
        _level.Save.UnlockUpgrade(UpgradeType.Axe);
        Drop(OfferResourceType.Tool);
        var (hero, chest) = (_level.Hero.GetComponent<NavAgent>()!, _level.Hero.Position);
        hero.Warp(chest - 2.4f * Vector3.UnitX);
        _level.Run(OpeningTime);
        Assert.Empty(UIScreenLayout.Screens);
        var palm = _level.World.Instantiate(_level.World.Content.FindPrefab("Palm")!);
        palm.Transform.Position = chest - 2.2f * Vector3.UnitX;
        _level.Run(0.1f);
        hero.Warp(chest - 0.8f * Vector3.UnitX);
        Assert.True(_level.World.RunUntil(() => palm.GetComponent<ResourceEmitter>()!.Health <= 0, 20));
        _level.Run(2.5f);
        Assert.Empty(UIScreenLayout.Screens);
        _level.Run(OpeningTime);
        Assert.IsType<OfferScreen>(Assert.Single(UIScreenLayout.Screens));
    }

    [Theory]
    [InlineData(0, true)]                               // he walks into it
    [InlineData(1.3f, false)]                           // or past it
    public void ABagOfCoinsOpensToAHeroWhoWalksIntoItButNotUnderAPage(float aside, bool opens)
    {
        Drop(OfferResourceType.Gold);
        var bag = _level.Hero.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(bag + new Vector3(3, 0, aside));
        InventoryScreen.Show();
        _level.Run(0.5f);
        _level.Hero.GetComponent<NavAgent>()!.Warp(bag);
        _level.Run(2);
        Assert.IsType<InventoryScreen>(Assert.Single(UIScreenLayout.Screens));
        _level.Hero.GetComponent<NavAgent>()!.Warp(bag + new Vector3(3, 0, aside));
        Screen<InventoryScreen>().Close();
        _level.Run(1);
        _level.Walk(Key.Left, 1);
        _level.Run(0.5f);
        Assert.Equal(opens, UIScreenLayout.IsOpen<BonusScreen>());
    }

    [Theory]
    [InlineData(OfferResourceType.Chest)]
    [InlineData(OfferResourceType.HomeProductChest)]
    [InlineData(OfferResourceType.Tool)]
    public void NoChestOpensToAHeroWhoRunsPastUntilHeComesBack(OfferResourceType type)
    {
        Drop(type);
        var (hero, place) = (_level.Hero.GetComponent<NavAgent>()!, _level.Hero.Position);
        var chest = _level.World.FindAll<OfferResource>().Find(offer => offer.Type == type && offer.Transform.Position == place)!;
        hero.Warp(place + new Vector3(3, 0, 1.3f));
        _level.Run(2);
        _level.Walk(Key.Left, 1.6f);
        _level.Run(2);
        Assert.False(chest.WasCollected);
        hero.Warp(place + 3 * Vector3.UnitX);
        _level.Run(0.5f);
        _level.Walk(Key.Left, 0.3f);
        _level.Run(0.5f);
        Assert.True(chest.WasCollected);
    }

    [Theory]
    [InlineData(1.6f, 0)]
    [InlineData(0, 1.6f)]
    public void AChestOpensToAHeroWhoStopsBesideItWhereverHeLooks(float x, float z)
    {
        Drop(OfferResourceType.Chest);
        var place = _level.Hero.Position;
        var chest = _level.World.FindAll<OfferResource>().Find(offer => offer.Transform.Position == place)!;
        _level.Hero.GetComponent<NavAgent>()!.Warp(place + new Vector3(x, 0, z));
        _level.Walk(Key.Down, 0.02f);
        _level.Run(1);
        Assert.True(chest.WasCollected);
    }

    [Fact]
    public void NoTreeLeadsTheHeroAwayFromABagOfCoinsAtWhichHeStopsAfterHisWork()
    {
        Drop(OfferResourceType.Gold);
        _level.Save.UnlockUpgrade(UpgradeType.Axe);
        var bag = _level.Hero.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(bag + 2 * Vector3.UnitX);
        var palm = _level.World.Instantiate(_level.World.Content.FindPrefab("Palm")!);
        palm.Transform.Position = bag - 3.7f * Vector3.UnitX;
        var goal = palm.GetComponent<ResourceEmitter>()!.CameraTarget.Position;
        _level.Run(1);
        HintArrow.Create(goal + 3 * Vector3.UnitY, goal);
        Doings.Current.NoteBlow();
        _level.Walk(Key.Left, 0.4f);
        _level.Run(3);
        Assert.InRange(Vector3.Distance(_level.Hero.Position, bag), 0, 1);
        Assert.True(UIScreenLayout.IsOpen<BonusScreen>());
    }

    [Fact]
    public void AGoldenToolBesideTheTreeOfTheTaskLeavesTheHeroAlone()
    {
        Drop(OfferResourceType.Tool);
        var place = _level.World.FindAll<OfferResource>().Single(static offer => offer.Type == OfferResourceType.Tool).Transform.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(place + 3.5f * Vector3.UnitX);
        var palm = _level.World.Instantiate(_level.World.Content.FindPrefab("Palm")!);
        palm.Transform.Position = place - 1.2f * Vector3.UnitX;
        HintArrow.Create(palm.GetComponent<ResourceEmitter>()!.CameraTarget);
        _level.Run(OpeningTime);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoLeavesAGoldenToolFindsItWhereItWasForAWhile(bool comesBack)
    {
        Drop(OfferResourceType.Tool);
        var (hero, chest) = (_level.Hero.GetComponent<NavAgent>()!, _level.World.FindAll<OfferResource>().Single(static offer => offer.Type == OfferResourceType.Tool));
        var place = chest.Transform.Position;
        _level.Run(OpeningTime);
        Click(Screen<OfferScreen>(), "Panel/Close");
        _level.Run(OpeningTime);
        Assert.Equal((true, 0), (chest.SceneObject.IsActive, UIScreenLayout.Screens.Count));
        hero.Warp(place + 3 * Vector3.UnitX);
        _level.Run(1);
        if (comesBack)
        {
            // It does not ask again while he only stops beside it.
            hero.Warp(place + new Vector3(2, 0, -0.9f));
            _level.WalkTo(place.X, place.Z - 0.9f);
            _level.Run(OpeningTime);
            Assert.Empty(UIScreenLayout.Screens);
            _level.Walk(Key.Up, 0.05f);
            _level.Run(OpeningTime);
            Click(Screen<OfferScreen>(), "Panel/Offer/Video");
            _level.Run(OpeningTime);
        }
        else
        {
            _level.Run(60);
        }
        Assert.Equal((false, comesBack), (chest.SceneObject.IsActive, PlayerBoostController.Instance!.HasActive(UpgradeType.Axe)));
    }

    [Fact]
    public void OffersWaitForTheirMissionUnlessForced()
    {
        var hero = _level.Hero.GetComponent<ResourceCollector>()!;
        _level.World.Destroy(_level.World.FindAll<OfferResource>().Single().SceneObject);
        _level.World.Tick();
        // Chests come for certain, the cave's own kind by chance.
        Assert.Equal((false, true), (OfferResource.CanCreate(hero, OfferResourceType.Chest, force: false), OfferResource.CanCreate(hero, OfferResourceType.Chest, force: true)));
        _level.Save.TutorialWasCompletedInternal(GameSettings.Instance.OffersAfterMission);
        Assert.True(OfferResource.CanCreate(hero, OfferResourceType.Chest, force: false));
        var drops = Enumerable.Range(0, 2000).Count(_ => OfferResource.CanCreate(hero, OfferResourceType.Gold, force: false));
        Assert.InRange(drops, 10, 90);      // two of a hundred
        Assert.True(OffersTool());
        _level.Save.Backpack.AddResource(ResourceType.Wood, _level.Save.Backpack.ResourcesLimit, "test");
        Assert.False(OffersTool());

        bool OffersTool() => Enumerable.Range(0, 2000).Any(_ => OfferResource.CanCreate(hero, OfferResourceType.Tool, force: false));
    }

    [Fact]
    public void TakingABackpackMakesRoomAndBringsOutTheNext()
    {
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{"_backpackSettings":{"_backpackCooldownTime":5}}""");
        var stand = _level.World.Find<CharacterBackpackOffer>()!;
        var room = _level.Hero.GetComponent<ResourceStorage>()!.GetAvailablePlace(ResourceType.Wood);
        _level.WalkTo(-4, -5.9f);
        _level.Run(0.5f);
        Click(Screen<BackpackScreen>(), "Panel/Offer/Video");
        _level.Run(1);
        Assert.Equal((BackpackType.Unicorn, 30, false), (_level.Save.PlayerCharacterBackpack, _level.Hero.GetComponent<ResourceStorage>()!.GetAvailablePlace(ResourceType.Wood) - room, stand.BackpackActive));
        _level.Run(5);
        Assert.True(stand.BackpackActive);
        _level.WalkTo(-4, -3);
        _level.WalkTo(-4, -5.9f);
        // Keys move the frame of the screen now; a finger still leads him away.
        _level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(-4, 0, -3));
        _level.Run(1);
        Assert.Equal("", string.Join(" ", UIScreenLayout.Screens.Select(screen => screen.GetType().Name)));
    }

    /// <summary>Of two places side by side only one opens to the hero. An empty stand must not be that one.</summary>
    [Fact]
    public void AnEmptyBackpackStandIsNoPlaceThatTheHeroCanMean()
    {
        _level.World.Find<CharacterBackpackOffer>()!.BackpackActive = false;
        _level.WalkTo(-4, -5.9f);
        _level.Run(0.5f);
        Assert.Equal((null, false), (Visit.Current.Place, Visit.Current.IsHeldUp));
    }

    [Fact]
    public void AStandOffersSomethingToWhoStopsAndNotToWhoRunsPast()
    {
        _level.WalkTo(-4, -3);
        _level.World.Input.Hold(Key.Down);
        _level.World.RunUntil(() => _level.Hero.Position.Z < -5.9f, 5);
        Assert.Empty(UIScreenLayout.Screens);
        _level.World.Input.Release(Key.Down);
        _level.Run(1);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Fact]
    public void AStandWaitsUntilTheSiteThatHePaysBesideItHasRisen()
    {
        var camp = _level.World.Instantiate(_level.World.Content.FindPrefab("DigCampSite")!);
        camp.Transform.Position = new Vector3(-4, 0, -2.8f);
        var pad = camp.GetComponentInChildren<LimitedResourceReceiver>(includeInactive: true)!;
        pad.SceneObject.SetActive(true);
        _level.Save.IsResourceReceiversDevMode = true;
        _level.WalkTo(-4, -5.9f);
        Assert.True(_level.World.RunUntil(() => pad.IsFull || UIScreenLayout.Screens.Count > 0, 10));
        _level.Run(2);
        Assert.Empty(UIScreenLayout.Screens);
        _level.Run(OpeningTime);
        Assert.Single(UIScreenLayout.Screens);
    }

    /// <summary>Neither does the stand take a second press that was meant for the button.</summary>
    [Fact]
    public void AStandDoesNotOpenWhileAButtonOffersTheHeroSomethingElseNorRightAfter()
    {
        var anchor = _level.World.CreateObject("Cart").Transform;
        anchor.Position = new Vector3(-4, 0, -4);
        var presses = 0;
        FlagNameScreenButton? button = null;
        button = FlagNameScreenButton.Create(new Listener(() =>
        {
            presses++;
            button!.HideAndDestroy();
        }), anchor);
        _level.WalkTo(-4, -5.9f);
        _level.Run(OpeningTime);
        Assert.Empty(UIScreenLayout.Screens);
        _level.Walk(Key.Space, 0.1f);
        _level.Run(0.3f);
        _level.Walk(Key.Space, 0.1f);
        _level.Run(OpeningTime);
        Assert.Equal((1, 0), (presses, UIScreenLayout.Screens.Count));
        _level.Walk(Key.Space, 0.1f);
        _level.Run(0.5f);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Fact]
    public void NoStandOffersHimAnythingWhileHeFights()
    {
        var foe = _level.World.CreateObject("Foe");
        foe.AddComponent<Enemy>();
        foe.Transform.Position = new Vector3(-3, 0, -5.9f);
        _level.WalkTo(-4, -5.9f);
        _level.Run(OpeningTime);
        Assert.Empty(UIScreenLayout.Screens);
        foe.SetActive(false);
        _level.Run(OpeningTime);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData(OfferResourceType.Tool, 2, false)]
    [InlineData(OfferResourceType.Tool, 7, true)]
    [InlineData(OfferResourceType.Chest, 2, true)]  // asks for no payment
    public void AChestOpensBesideFoesWhoDoNothing(OfferResourceType type, float distance, bool opens)
    {
        var foe = _level.World.CreateObject("Foe");
        foe.AddComponent<Enemy>();
        Drop(type);
        foe.Transform.Position = _level.Hero.Position + distance * Vector3.UnitX;
        _level.Run(OpeningTime);
        Assert.Equal(opens, UIScreenLayout.Screens.Count > 0 || OfferResourceFactory.Instance.ActiveProducts.Count == 0);
    }

    [Fact]
    public void AFoeWhoComesLaterWaitsUntilTheScreenHasGone()
    {
        _level.WalkTo(-4, -5.9f);
        _level.Run(1);
        Assert.False(_level.World.Clock.IsPaused);
        var foe = _level.World.CreateObject("Foe");
        foe.AddComponent<Enemy>();
        foe.Transform.Position = _level.Hero.Position + 6 * Vector3.UnitX;
        _level.Run(0.1f);
        Assert.True(_level.World.Clock.IsPaused);
        Click(Screen<BackpackScreen>(), "Panel/Close");
        _level.Run(1);
        Assert.False(_level.World.Clock.IsPaused);
    }

    private sealed class Listener(Action heard) : FlagNameScreenHandler
    {
        public void ShowFlagNameScreen() => heard();
    }

    private static void Click(Component screen, string path) => screen.World.Ui.Click(screen.SceneObject.Find(path)!.GetComponent<Button>()!);

    /// <summary>Lets a chest fall, and leads the hero to it.</summary>
    private void Drop(OfferResourceType type)
    {
        // To the west, as the chest of the cave stands in the east.
        _level.Hero.GetComponent<NavAgent>()!.Warp(_start);
        var offer = OfferResource.Create(type, UpgradeType.Axe, _start - 0.5f * System.Numerics.Vector3.UnitX, "test");
        _level.Run(1);
        Assert.InRange(System.Numerics.Vector3.Distance(offer.Transform.Position, _level.Hero.Position), 3, 4.5f);
        _level.Hero.GetComponent<NavAgent>()!.Warp(offer.Transform.Position);
    }
}

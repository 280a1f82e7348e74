using System.Numerics;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Store;

/// <summary>Walks up to everybody who has something to sell.</summary>
public sealed class TraderTests : IDisposable
{
    private readonly PlayedLevel _level = new("TestGround", prepare: _ => GameTest.isSkipVideoAd = true);

    public TraderTests()
    {
        _level.WakeUp();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10_000);
    }

    public void Dispose() => _level.Dispose();

    [Fact]
    public void ABasketIsTakenOnceAndThenItsTraderFetchesAnother()
    {
        var trader = _level.World.Find<ResourceOfferTraderTrigger>()!;
        Meet(trader);
        Assert.Equal(["tastyoffersale"], _level.Save.SpecialOffersWereShown);
        Press<ResourceSpecialOfferButton>();
        Click(Open<ResourceOfferScreen>(), "Close");
        _level.Run(1);
        Assert.Equal((0, true), (Bag(ResourceType.Burger), trader.IsAvailable));

        Press<ResourceSpecialOfferButton>();
        Click(Open<ResourceOfferScreen>(), "Watch");
        _level.Run(6);
        Assert.Equal((12, 12, false), (Bag(ResourceType.Burger), Bag(ResourceType.BasketChicken), trader.IsAvailable));
        Assert.Null(_level.World.Find<ResourceSpecialOfferButton>());
        Leave();

        // He needs ten minutes, also while the game is closed.
        _level.Restart(TimeSpan.FromMinutes(8));
        trader = _level.World.Find<ResourceOfferTraderTrigger>()!;
        _level.Run(1);
        Assert.False(trader.IsAvailable);
        _level.Run(125);
        Assert.True(trader.IsAvailable);
    }

    [Fact]
    public void EveryBasketShowsAndGivesWhatIsInIt()
    {
        foreach (var offer in GameSettings.Instance.IAPStoreSettings.OfferResources)
        {
            var before = offer.Rewards.ConvertAll(reward => Bag(reward.ResourceType));
            ResourceOfferScreen.Show(new ResourceOfferScreen.Parameters(offer, "test"));
            var screen = Open<ResourceOfferScreen>();
            Assert.NotNull(screen.GetComponentInChildren<ResourceSpecialOfferIcon>());
            Assert.Equal(offer.Rewards.Count, screen.GetComponentsInChildren<StoreScreenBundleItem>().Count);
            for (var video = 0; video < offer.NeedVideoTimes; video++)
                Click(screen, "Watch");
            _level.Run(5);
            Assert.Equal((offer.ProductId, string.Join(' ', offer.Rewards.Select(reward => reward.Amount))),
                (offer.ProductId, string.Join(' ', offer.Rewards.Select((reward, i) => Bag(reward.ResourceType) - before[i]))));
        }
    }

    [Fact]
    public void AnOfferOfWhatIsNoLongerSoldIsForgotten()
    {
        (_level.Save.IapOfferType, _level.Save.IapMissionId, _level.Save.IapOfferTime) = ("oldpack", "Build_House", _level.World.Clock.UtcNow.AddDays(1));
        _level.Restart();
        _level.WakeUp();
        Assert.Null(_level.World.Find<BundleOfferButtonModule>());
    }

    [Fact]
    public void AnOfferEndsInTimeThoughTheClockWasSetBack()
    {
        var (offer, clock) = (GameSettings.Instance.GetIapOfferConfigForMission("Build_SettlementHut2")!, _level.World.Clock);
        _level.Session.OnTutorialStarted(offer.MissionID);
        clock.SkipCalendar(TimeSpan.FromDays(-400));
        _level.Restart();
        Assert.InRange((_level.Save.IapOfferTime - _level.World.Clock.UtcNow).TotalMinutes, 0, offer.OfferTimeMinutes);
    }

    /// <summary>The player looks from above and from the south, so the hero then seems to touch the wares.</summary>
    [Fact]
    public void ATraderAlsoServesWhoStandsBeforeTheCornerOfHisWares()
    {
        var trader = _level.World.Find<SpecialOfferTraderTrigger>()!;
        _level.Warp(trader.Transform.Position + new Vector3(2, 0, -1.8f));
        _level.Run(1);
        Assert.NotNull(_level.World.Find<SpecialOfferButton>());
    }

    [Fact]
    public void APackCanBeHadOnce()
    {
        var trader = _level.World.Find<SpecialOfferTraderTrigger>()!;
        Meet(trader);
        Press<SpecialOfferButton>();
        for (var video = 0; video < 2; video++)
            Click(Open<StoreBundleScreen>(), "Watch");
        _level.Run(6);
        Assert.Equal((80, 80, 10, false), (Bag(ResourceType.Stone), Bag(ResourceType.IronOre), Bag(ResourceType.Gold), trader.IsAvailable));
        Meet(trader);
        Assert.Null(_level.World.Find<SpecialOfferButton>());
    }

    [Fact]
    public void APackThatCanBeHadAgainRestsFirst()
    {
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{"_iapSettings":{"_iapStorePackOneUseEnable":false}}""");
        var trader = _level.World.Find<SpecialOfferTraderTrigger>()!;
        Meet(trader);
        trader.PurchaseAndStartCooldown();
        _level.Run(1);
        Assert.Equal((true, false, null), (trader.IsBlockedByCooldown, trader.IsAvailable, _level.World.Find<SpecialOfferButton>()));
        _level.World.Clock.SkipCalendar(TimeSpan.FromSeconds(GameSettings.Instance.IapSettings.IAPResourceOfferCooldown));
        _level.Run(1);
        Assert.True(trader.IsAvailable);
    }

    [Fact]
    public void ATraderShowsWhatHeHasByHimselfOnce()
    {
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """
            {"_iapSettings":{"_iAPStoreSettings":{
                "_bundles":[{"_bundleType":"MinerPackSale","_showOnEnable":true}],
                "_offerResources":[{"_productId":"tastyoffersale","_showOnEnable":true,"_rewards":[{"RewardType":0,"ResourceType":"Burger","Amount":1}]}]}}}
            """);
        Assert.Equal(2, ComeAgain());
        Assert.Equal(0, ComeAgain());

        int ComeAgain()
        {
            _level.Game.RestartLevel(showTransition: false);
            _level.Run(3);
            _level.WakeUp();
            var shown = 0;
            for (var look = 0; look < 3; look++)
            {
                _level.Run(8);
                foreach (var screen in UIScreenLayout.Screens.OfType<Component>().ToList())
                {
                    Assert.True(screen is StoreBundleScreen or ResourceOfferScreen);
                    Click(screen, "Close");
                    shown++;
                    // The next one leaves him some time.
                    _level.Run(30);
                    Assert.Empty(UIScreenLayout.Screens);
                    _level.Run(12);
                }
            }
            return shown;
        }
    }

    [Fact]
    public void GoodsAreOfferedToWhoRunsShortOfThem()
    {
        var place = _level.World.Find<ResourceOfferHandler>()!;
        Meet(place);
        Assert.False(place.IsAvailable);
        // A hundred of them must have been gathered, and few be left.
        _level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 100, "test");
        Assert.False(place.IsAvailable);
        // Until then it is an empty crate that promises nothing.
        var goods = place.SceneObject.Find("Crate/Goods")!;
        _level.Run(1);
        Assert.False(goods.IsActive);
        _level.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 81, "test");
        _level.Run(1);
        Assert.True(goods.IsActive);
        Meet(place);
        Click(_level.World.Find<ResourceOfferButton>()!, "Video");
        _level.Run(4);
        Assert.Equal((49, null), (Bag(ResourceType.Wood), _level.World.Find<ResourceOfferButton>()));

        _level.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 49, "test");
        Assert.False(place.IsAvailable);
        // Whose clock was set back does not wait for it.
        _level.Save.SetLastResourceOfferTime(ResourceType.Wood, _level.World.Clock.UtcNow.AddHours(1));
        Assert.True(place.IsAvailable);
        _level.Save.SetLastResourceOfferTime(ResourceType.Wood, _level.World.Clock.UtcNow.AddSeconds(-181));
        Meet(place);
        Assert.Equal("+40", _level.World.Find<ResourceOfferButton>()!.SceneObject.Find("Face/Goods/Amount")!.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void ACartIsEmptiedAndComesBackFuller()
    {
        var cart = _level.World.Find<ResourcePackOfferHandler>()!;
        _level.Walk(Key.Up, 0.2f);
        Meet(cart);
        // It waits until he has done his work, and the cart goes on saying what is in it.
        var face = _level.World.Find<ResourcePackOfferButton>()!.SceneObject.Find("Face")!.GetComponent<Group>()!;
        var tag = cart.SceneObject.Find("Tag/Face")!.GetComponent<Group>()!;
        Doings.Current.NoteBlow();
        _level.Run(0.5f);
        Assert.Equal((0, 1), (face.Alpha, tag.Alpha));
        _level.Run(2);
        Assert.Equal((1, 0), (face.Alpha, tag.Alpha));
        // Nor does it follow the camera to another place.
        GameplayCamera.Instance!.FocusTarget(_level.Session, _level.World.CreateObject("Place").Transform, 0, 0.5f);
        _level.Run(1);
        Assert.Equal(0, face.Alpha);
        _level.Run(2.5f);
        Assert.Equal(1, face.Alpha);
        Click(_level.World.Find<ResourcePackOfferButton>()!, "Video");
        _level.Run(6);
        Assert.Equal((60, false), (Bag(ResourceType.Wood), cart.IsAvailable));
        Leave();
        _level.Run(60);
        Meet(cart);
        Assert.Equal("+80", _level.World.Find<ResourcePackOfferButton>()!.SceneObject.Find("Face/Goods/Amount")!.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void TheSaleOfGoldLeadsIntoTheStoreAndEndsWithAPurchase()
    {
        Assert.Null(_level.World.Find<GemsOfferTraderTrigger>());
        _level.Save.IsDungeonStoreResourceAvailable = true;
        _level.Restart();
        _level.WakeUp();
        var trader = _level.World.Find<GemsOfferTraderTrigger>()!;
        Meet(trader);
        Press<ShopOfferButton>();
        Open<StoreScreen>().Close();
        _level.Run(1);
        _level.Save.StoreGoldWasPurchased("gold0");
        _level.Run(1);
        Assert.Equal((false, 12 * 60), (trader.IsAvailable, (int)MathF.Round(trader.TimeToShow / 60)));
        Assert.Null(_level.World.Find<ShopOfferButton>());
        // Whose clock was set back does not wait for days.
        _level.Save.GemsOfferStartTime = _level.World.Clock.UtcNow.AddDays(3);
        Assert.True(IapServiceHelper.IsGemsOfferAvailable);
    }

    [Fact]
    public void AnOfferThatOpensByItselfWaitsForAQuietMoment()
    {
        var offer = GameSettings.Instance.GetIapOfferConfigForMission("Upgrade_Pickaxe_2")!;
        _level.Walk(Key.Up, 0.2f);
        // On a pad he pays.
        var pad = _level.World.FindAll<LimitedResourceReceiver>().First(site => site.ProductId == "FlagStuff");
        _level.Visit(pad.Transform);
        _level.Session.OnTutorialStarted(offer.MissionID);
        _level.Run(8);
        Assert.Equal(Business.Pay, Doings.Current.Business);
        Assert.Empty(UIScreenLayout.Screens);
        // Then he fights.
        Leave();
        Doings.Current.IsInRing = true;
        _level.Run(8);
        Assert.Equal(Business.Fight, Doings.Current.Business);
        Assert.Empty(UIScreenLayout.Screens);
        Doings.Current.IsInRing = false;
        // Then somebody talks to him.
        Leave();
        var speech = Message.Create(null, "crab_talk_key");
        _level.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        speech.HideAndDestroy();
        // Then he is glad about a reward.
        Leave();
        Moments.Current.Begin(MomentRank.Claim, 9);
        _level.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        // Then he reads what comes next, and walks on.
        _level.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        // Then he only takes a breath between two blows.
        var foe = AIEnemy.Create(AIEnemyType.Slime, _level.Hero.Position + 6 * Vector3.UnitX, Quaternion.Identity, disableDrop: true);
        foe.GetComponent<NavAgent>()!.Enabled = false;
        _level.Walk(Key.Up, 0.2f);
        _level.Run(8);
        Assert.Equal(Business.Roam, Doings.Current.Business);
        Assert.Empty(UIScreenLayout.Screens);
        foe.Destroy();
        // Then he is about to press something else.
        _level.World.RunUntil(static () =>
        {
            Airspace.Current.NoteButton(default);
            return false;
        }, 8);
        Assert.Empty(UIScreenLayout.Screens);
        _level.Run(6);
        Click(Open<StoreBundleScreen>(), "Close");
        _level.Run(1);

        // It stays on the HUD, and is not forced on him again.
        _level.Session.OnTutorialStarted(offer.MissionID);
        _level.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        _level.World.Ui.Click(_level.World.Find<BundleOfferButtonModule>()!.Button!);
        for (var video = 0; video < 2; video++)
            Click(Open<StoreBundleScreen>(), "Watch");
        _level.Run(8);
        Assert.Equal(("", null), (_level.Save.IapOfferType, _level.World.Find<BundleOfferButtonModule>()));
        _level.Session.OnTutorialStarted(offer.MissionID);
        _level.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void NothingOpensByItselfWhileHeFetchesGoods()
    {
        _level.Walk(Key.Up, 0.2f);
        _level.Session.OnTutorialStarted("Upgrade_Pickaxe_2");
        _level.Run(8);
        _level.Visit(_level.World.FindAll<ResourceSender>().Single(store => store.ResourceStorage.Id == "test_out").Transform);
        _level.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        Leave();
        _level.Run(6);
        Open<StoreBundleScreen>();
        Assert.Single(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatHeHasGotOrSeenMeanwhileDoesNotOpenByItself(bool isGot)
    {
        _level.Walk(Key.Up, 0.2f);
        _level.Session.OnTutorialStarted("Upgrade_Pickaxe_2");
        _level.Run(0.5f);
        if (isGot)
        {
            IapServiceHelper.OpenProductContent(IapProductIds.StarterPackNew, IapOperationType.Purchase);
        }
        else
        {
            _level.World.Ui.Click(_level.World.Find<BundleOfferButtonModule>()!.Button!);
            Click(Open<StoreBundleScreen>(), "Close");
        }
        WalkOn();
        Assert.Empty(UIScreenLayout.Screens);
        // Other packs do.
        _level.Run(40);
        _level.Session.ShowBundleOffer(IAPStoreBundleType.FarmerPack);
        WalkOn();
        Assert.IsType<StoreBundleScreen>(Assert.Single(UIScreenLayout.Screens));
    }

    [Fact]
    public void ARefusedPackDoesNotOpenByItselfTheNextDay()
    {
        _level.Walk(Key.Up, 0.2f);
        _level.Session.OnTutorialStarted("Upgrade_Pickaxe_2");
        WalkOn();
        Click(Open<StoreBundleScreen>(), "Close");
        _level.Run(40);
        _level.World.Clock.SkipCalendar(TimeSpan.FromDays(1));
        _level.Session.OnTutorialStarted("Upgrade_Pickaxe_2");
        WalkOn();
        Assert.Empty(UIScreenLayout.Screens);
        Assert.NotNull(_level.World.Find<BundleOfferButtonModule>());
    }

    [Fact]
    public void TheHudShowsTheNewestOfferAndOpensIt()
    {
        _level.WakeUp();                                // the HUD comes with the first move
        foreach (var mission in (string[])["Build_SapphireMine", "Build_SettlementHut2"])
        {
            _level.Session.OnTutorialStarted(mission);
            _level.Run(3);
            Assert.Empty(UIScreenLayout.Screens);
        }
        // The buttons come with his first step.
        _level.World.Input.Hold(Key.Left);
        _level.Run(0.2f);
        _level.World.Input.Release(Key.Left);
        _level.Run(1);
        var button = _level.World.Find<BundleOfferButtonModule>()!;
        Assert.Equal(_level.World.Content.Find<Sprite>("builderpack"), button.GetComponentsInChildren<Image>().First(image => image.Name == "Icon").Sprite);
        _level.World.Ui.Click(button.Button!);
        Open<ResourceOfferScreen>();
    }

    [Fact]
    public void TheClockOfAnOfferThatIsSeenNeverJumpsUp()
    {
        _level.WakeUp();
        _level.Walk(Key.Left, 0.2f);
        _level.Session.OnTutorialStarted("DI_47_Destroy_Camp");
        _level.Run(60);
        var button = _level.World.Find<BundleOfferButtonModule>()!;
        var (look, clock, sale) = (button.GetComponent<Group>()!, button.SceneObject.Find("Time/Left")!.GetComponent<Text>()!, button.SceneObject.Find("Sale")!);
        Assert.Equal((1, false), (look.Alpha, sale.IsActive));
        var before = clock.Value;
        // The next one looks much the same.
        _level.Session.OnTutorialStarted("DI_50_Build_Factory");
        var seen = before;
        _level.World.RunUntil(() =>
        {
            Assert.True(look.Alpha < 0.1f || string.CompareOrdinal(clock.Value, seen) <= 0, $"{seen} became {clock.Value}");
            seen = look.Alpha < 0.1f ? "99:99" : clock.Value;
            return false;
        }, 4);
        Assert.Equal((1, true), (look.Alpha, sale.IsActive));
        Assert.True(string.CompareOrdinal(clock.Value, before) > 0);
    }

    private int Bag(ResourceType type) => _level.Save.GetResource(ResourceStorage.PlayerStorageName, type);

    private void Meet(Component place)
    {
        Leave();
        _level.Hero.GetComponent<NavAgent>()!.Warp(place.Transform.Position - 1.1f * Vector3.UnitZ);
        _level.Run(1);
    }

    private void WalkOn()
    {
        _level.Run(8);
        _level.Walk(Key.Up, 0.2f);
        _level.Run(8);
    }

    private void Leave()
    {
        _level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(0, 0, 1.5f));
        _level.Run(0.5f);
    }

    private void Press<T>() where T : Component => _level.World.Ui.Click(_level.World.Find<T>()!.GetComponentInChildren<LoomButton>()!);

    private T Open<T>() where T : Component
    {
        _level.Run(1.5f);
        return UIScreenLayout.FindScreen<T>()!;
    }

    private void Click(Component root, string name)
    {
        _level.World.Ui.Click(root.GetComponentsInChildren<LoomButton>().Single(button => button.Name == name));
        _level.World.Tick();
    }
}

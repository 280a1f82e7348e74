using Tidemark.Game.Edition;
using Tidemark.Game.Tests.Publishing;

namespace Tidemark.Game.Tests.Store;

public sealed class StoreScreenTests
{
    private readonly ScriptedAds _adverts = new() { IsReady = true };

    [Fact]
    public void TheStoreShowsWhatThePlayerMayHave()
    {
        using var level = Open();
        Assert.Equal(["starterpacknew"], Visit());
        level.Save.StoreBundleBecomeAvailable(IAPStoreBundleType.MinerPack);
        level.Save.StoreBundleBecomeAvailable(IAPStoreBundleType.GemsPack2);
        Assert.Equal(["starterpacknew", "minerpack"], Visit());
        IapServiceHelper.OpenProductContent("starterpacknew", IapOperationType.Restore);
        Assert.Equal(["minerpack"], Visit());

        List<string> Visit()
        {
            level.Session.ShowStore();
            level.Run(1);
            var store = UIScreenLayout.FindScreen<StoreScreen>()!;
            var shelf = store.GetComponentInChildren<CardShelf>()!;
            var packs = new List<string>();
            do
            {
                packs.Add(shelf.GetComponentsInChildren<StoreScreenBundle>()[shelf.Index].ProductId);
                store.MoveBundlesToRight();
                level.Run(0.5f);
            }
            while (packs.Count <= shelf.Index);
            level.Session.ForceHideStoreScreen();
            level.Run(1);
            return packs;
        }
    }

    [Fact]
    public void TheStoreGlidesToAPartOfItself()
    {
        using var level = Open();
        level.Session.ShowStore("not_enough", StoreScreen.SnappingResource.Coins);
        level.Run(1);
        var store = UIScreenLayout.FindScreen<StoreScreen>()!;
        var (list, coins) = (store.GetComponentInChildren<ScrollView>()!, store.GetScrollPosition(store.GetComponentsInChildren<ProductsGroup>().First(group => group.Name == "Coins").GetComponent<Box>()!, true));
        var opened = list.Content.Position.Y;
        Assert.InRange(opened, 100, -coins);
        store.SetScrollPosition(0, forceRebuildLayout: true, animate: true);
        level.Run(0.1f);
        Assert.InRange(list.Content.Position.Y, 1, opened - 1);
        level.Run(0.5f);
        Assert.Equal(0, list.Content.Position.Y, 0.5f);
        store.SnapTo(StoreScreen.SnappingResource.Coins, animate: true);
        level.Run(0.5f);
        Assert.Equal(opened, list.Content.Position.Y, 0.5f);
    }

    [Fact]
    public void WhoWasInterruptedTakesHisPackWithoutAnotherVideo()
    {
        using var level = Open();
        while (!IapService.Instance.SetGiftDataById("minerpacksale"))
        {
        }
        bool? isBought = null;
        StoreBundleScreen.Show(new StoreBundleScreen.Parameters(GameSettings.Instance.IAPStoreSettings.GetBundleSettings(IAPStoreBundleType.MinerPackSale)!, "test"), result => isBought = result!.Purchased);
        level.Run(1);
        level.World.Find<StoreScreenBundle>()!.GetComponentInChildren<LoomButton>()!.Tap();
        level.Run(5);
        Assert.Equal((true, 0, 80), (isBought, _adverts.Opened.Count(name => name.EndsWith("mfzs", StringComparison.Ordinal)), level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Stone)));
        Assert.False(IapService.Instance.GetGiftDataById("minerpacksale")!.Geted);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(6)]
    public void WhoDiesWhileHisGoodsFlyCanTakeThemAgain(float seconds)
    {
        using var level = Open();
        var money = level.Save.GetCurrency((int)Currency.Money);
        GameSaveData.SaveSafely();
        while (!IapService.Instance.SetGiftDataById("coins3"))
        {
        }
        Take();
        level.Run(seconds);
        level.Restart(isKilled: true);
        level.WakeUp();
        if (IapService.Instance.GetGiftDataById("coins3")!.IsEarned)
            Take();
        level.Run(5);
        Assert.Equal((money + 700, 0), (level.Save.GetCurrency((int)Currency.Money), IapService.Instance.GetGiftDataById("coins3")!.WatchedTimes));

        void Take()
        {
            level.Session.ShowStore();
            level.Run(1);
            level.World.FindAll<StoreScreenProduct>().First(card => card.ProductId == "coins3").GetComponentInChildren<LoomButton>()!.Tap();
        }
    }

    [Fact]
    public void ASubscriptionThatWasWatchedForLastsItsWeek()
    {
        using var level = Open();
        var heard = new List<bool>();
        SubscriptionHandler.Instance!.SubscriptionStateChanged += (_, isActive) => heard.Add(isActive);
        VipStoreScreen.Show(new VipStoreScreen.Parameters("iap_store_button"));
        level.Run(1);
        var week = level.World.FindAll<StoreScreenVipSubscribe>().First(card => card.ProductId == "vipweek");
        for (var left = IapService.Instance.GetGiftDataById(week.ProductId)!.TargetTimes; left > 0; left--)
        {
            week.GetComponentInChildren<LoomButton>()!.Tap();
            _adverts.Answer(AdResult.Success);
            level.Run(0.1f);
        }
        UIScreenLayout.FindScreen<VipStoreScreen>()!.OnBackButtonPressed(new BackButtonPressedEventArgs());
        level.Run(2);
        Assert.Equal([true], heard);
        level.Restart(TimeSpan.FromDays(6));
        Assert.True(SubscriptionHandler.Instance!.HasAnySubscription);
        level.Restart(TimeSpan.FromDays(2));
        Assert.False(SubscriptionHandler.Instance!.HasAnySubscription);
    }

    [Theory]
    [InlineData(true, AdsImpressionHandlerResult.Skip)]
    [InlineData(false, AdsImpressionHandlerResult.Show)]
    public void WhoBuysAGameWithoutAdvertsSeesNotEvenTheNextOne(bool buys, AdsImpressionHandlerResult expected)
    {
        var store = new DesktopStore { NextAnswer = buys ? DesktopStore.Answer.Sell : DesktopStore.Answer.Cancel };
        using var level = new PlayedLevel("OfferGround", prepare: _ => IapService.Instance.Store = store);
        AdsImpressionHandlerResult? answer = null;
        NoAdsScreen.Show(
            new NoAdsScreen.Params(ShowNoAds: true, Duration: 3, IapProductIds.CurrentNoAds),
            result => answer = result!.OfferAccepted ? AdsImpressionHandlerResult.Skip : AdsImpressionHandlerResult.Show);
        level.Run(1);
        UIScreenLayout.FindScreen<NoAdsScreen>()!.SceneObject.Find("Middle/Buy")!.GetComponent<LoomButton>()!.Tap();
        level.Run(1);
        Assert.Equal(buys, answer is not null);
        level.Run(3);
        Assert.Equal((expected, buys), (answer, Zephkit.Current.Core.IsPremium));
    }

    private PlayedLevel Open()
    {
        var level = new PlayedLevel("OfferGround", prepare: _ => Tessel.Current.Ads = _adverts);
        level.WakeUp();
        return level;
    }
}

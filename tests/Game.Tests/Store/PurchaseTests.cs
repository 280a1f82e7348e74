namespace Tidemark.Game.Tests.Store;

public sealed class PurchaseTests
{
    private static int Coins => GameSettings.Instance.IAPStoreSettings.Coins.First(static pack => pack.ProductId == IapProductIds.Coins2).Reward.Amount;

    public static TheoryData<DesktopStore.Answer, string, bool, string> Answers => new()
    {
        { DesktopStore.Answer.Sell, "Ok", true, "" },
        { DesktopStore.Answer.SellTwice, "Ok", true, "" },
        { DesktopStore.Answer.AlreadyOwned, "ProductAlreadyOwned", true, "" },
        { DesktopStore.Answer.SellPending, "Deferred", false, "iap_purchase_deferred" },
        { DesktopStore.Answer.Refuse, "Failed", false, "iap_purchase_failed" },
        { DesktopStore.Answer.Cancel, "UserCancelled", false, "iap_purchase_failed" },
        { DesktopStore.Answer.Unavailable, "ProductUnavailable", false, "iap_purchase_failed" },
    };

    [Theory]
    [MemberData(nameof(Answers))]
    public void EachAnswerOfTheStoreReachesThePlayerOnce(DesktopStore.Answer answer, string code, bool isMember, string message)
    {
        using var shop = new TrialShop();
        shop.Store.NextAnswer = answer;
        shop.Store.Delay = 0.5f;
        IapServiceHelper.PurchaseProduct(IapProductIds.VipWeek, result => shop.Notes.Add($"callback {result.ResultCode}"));
        shop.Run(0.2f);
        Assert.False(UserInputService.Instance!.IsEnabled);
        IapServiceHelper.PurchaseProduct(IapProductIds.Coins1, result => shop.Notes.Add($"callback {result.ResultCode}"));
        shop.Run(1);
        Assert.True(UserInputService.Instance.IsEnabled);
        Assert.Equal(["callback ConcurentOperationDenied", "coins1 ConcurentOperationDenied", $"callback {code}", $"vipweek {code}"], shop.Notes);
        Assert.Equal(isMember, IapServiceHelper.HasAnySubscription());
        Assert.Equal(isMember ? 1 : 0, GameSaveData.Current.TotalSuccessfulIAPs);
        Assert.Equal(message != "", shop.Messages.Contains(message));
    }

    [Fact]
    public void APackThatIsSoldOnceIsNoLongerOnOfferElsewhere()
    {
        using var shop = new TrialShop();
        var save = GameSaveData.Current;
        save.IapOfferType = IapProductIds.IapProductIdByBundleType(IAPStoreBundleType.FactoryPack);
        save.StoreBundleWasPurchased(IAPStoreBundleType.MinerPackSale);
        Assert.NotEqual("", save.IapOfferType);
        save.StoreBundleWasPurchased(IAPStoreBundleType.FactoryPack);
        Assert.Equal("", save.IapOfferType);
    }

    [Fact]
    public void WhatIsPaidLaterComesLater()
    {
        using var shop = new TrialShop();
        shop.Store.NextAnswer = DesktopStore.Answer.SellPending;
        IapServiceHelper.PurchaseProduct(IapProductIds.Coins2, null);
        shop.Run(0.1f);
        shop.Store.Pay();
        shop.Store.Pay();
        Assert.Equal(Coins, GameSaveData.Current.GetCurrency((int)Currency.Money));
        Assert.Equal(["coins2 Deferred", "coins2 Ok"], shop.Notes);
    }

    [Fact]
    public void WhatIsPaidWhileOthersAreRestoredIsNotLost()
    {
        using var shop = new TrialShop();
        shop.Store.NextAnswer = DesktopStore.Answer.SellPending;
        IapServiceHelper.PurchaseProduct(IapProductIds.Coins2, null);
        shop.Run(0.1f);
        shop.Store.Delay = 1;
        IapServiceHelper.RestorePurchases(null);
        shop.Store.Pay();
        shop.Run(2);
        shop.Store.Pay();
        Assert.Equal(Coins, GameSaveData.Current.GetCurrency((int)Currency.Money));
    }

    [Fact]
    public void WhatIsPaidFollowsThePlayerIntoHisSaveFromTheCloud()
    {
        var store = new DesktopStore { NextAnswer = DesktopStore.Answer.SellPending };
        using (var first = new TrialShop(isOpen: false))
        {
            IapService.Instance.Store = store;
            first.Open();
            IapServiceHelper.PurchaseProduct(IapProductIds.Coins2, null);
            first.Run(0.1f);
        }
        using var second = new TrialShop(isOpen: false);
        IapService.Instance.Store = store;
        second.Open();
        store.Pay();
        // A new save may not be the one that it was bought for.
        Assert.Equal(0, GameSaveData.Current.GetCurrency((int)Currency.Money));
        store.NextAnswer = DesktopStore.Answer.Sell;
        IapServiceHelper.PurchaseProduct(IapProductIds.VipWeek, null);
        second.Run(0.1f);
        var end = GameSaveData.Current.SubscriptionTimestamp;
        World.Current.Clock.SkipCalendar(TimeSpan.FromDays(1));
        var cloud = new GameSaveData();
        Assert.True(GameManager.ReapplyGameSaveAndRestartLevel(cloud));
        GameSaveData.Install();
        for (var i = 0; i < 2; i++)
        {
            SavedPurchases.HandOver();
            var save = GameSaveData.Current;
            Assert.Equal((Coins, 2, end), (save.GetCurrency((int)Currency.Money), save.TotalSuccessfulIAPs, save.SubscriptionTimestamp));
        }
    }

    [Fact]
    public void ARequestThatNeverReachesTheStoreIsAnsweredQuietly()
    {
        using var shop = new TrialShop(isOpen: false);
        var answers = new List<string>();
        IapService.Instance.PurchaseProduct("coins1", result => answers.Add($"{result.ResultCode}"));
        IapService.Instance.RestorePurchases(result => answers.Add($"{result.ResultCode}"));
        shop.Open();
        IapService.Instance.PurchaseProduct("no_such_thing", result => answers.Add($"{result.ResultCode}"));
        Assert.Equal(["ServiceNotReady", "ServiceNotReady", "ProductNotRegistered"], answers);
        Assert.Empty(shop.Notes);
    }

    [Fact]
    public void AButtonForMoneyWaitsForItsProduct()
    {
        using var shop = new TrialShop(isOpen: false, """
            /Buy:
              Box:
              LoomButton:
              PurchaseProductButtonModule: { loadingStateContent: /Loading, readyStateContent: /Ready, completeStateContent: /Complete }
              /Loading:
              /Ready:
              /Complete:
            """);
        var buy = shop.Scene.Find("Buy")!.GetComponent<PurchaseProductButtonModule>()!;
        buy.StateChanged += (_, state) => shop.Notes.Add($"{state}");
        buy.ProductDataLoaded += (_, product) => shop.Notes.Add($"found {product!.Id}");
        buy.SetState(PurchaseProductButtonModule.State.Ready);              // of what?
        buy.ProductId = "coins1";
        Show(PurchaseProductButtonModule.State.Loading, "Loading", canBuy: false);
        shop.Open();
        Show(PurchaseProductButtonModule.State.Ready, "Ready", canBuy: true);
        Show(PurchaseProductButtonModule.State.Purchasing, "Loading", canBuy: false);
        Show(PurchaseProductButtonModule.State.Complete, "Complete", canBuy: false);
        Assert.Equal(["Loading", "found coins1", "Ready", "Purchasing", "Complete"], shop.Notes);

        void Show(PurchaseProductButtonModule.State state, string content, bool canBuy)
        {
            buy.SetState(state);
            var shown = ((string[])["Loading", "Ready", "Complete"]).Where(name => buy.SceneObject.Find(name)!.IsActive);
            Assert.Equal((content, canBuy), (string.Join(' ', shown), buy.Button.IsInteractable));
        }
    }

    [Fact]
    public void RestoredPurchasesBringTheirGiftsOnce()
    {
        using var shop = new TrialShop();
        shop.Store.CanRestore = false;
        IapServiceHelper.RestorePurchases(result => shop.Notes.Add($"{result.ResultCode}"));
        (shop.Store.CanRestore, shop.Store.NextAnswer) = (true, DesktopStore.Answer.Sell);
        IapServiceHelper.PurchaseProduct(IapProductIds.NoAds, null);
        shop.Run(0.1f);
        Assert.True(Zephkit.Current.Core.IsPremium && IapService.Instance.IsProductPurchased("noads"));
        for (var i = 0; i < 2; i++)
        {
            IapServiceHelper.RestorePurchases(result => shop.Notes.Add(string.Join(' ', result.Products.Select(product => product.Id))));
            shop.Run(0.1f);
        }
        Assert.Equal(["NotSupported", "noads Ok", "noads", "noads"], shop.Notes);
        Assert.Equal(10, GameSaveData.Current.GetCurrency((int)Currency.Ticket));
    }

    [Fact]
    public void GoldIsOnSaleForHoursWhateverHappensToTheClock()
    {
        using var shop = new TrialShop();
        Assert.True(IapServiceHelper.IsGemsOfferAvailable);
        var settings = GameSettings.Instance.IapSettings;
        Assert.Equal(settings.GemsOfferTime * 60, IapServiceHelper.GemsOfferSecondsLeft, 10f);
        World.Current.Clock.SkipCalendar(TimeSpan.FromMinutes(settings.GemsOfferTime + 1));
        Assert.False(IapServiceHelper.IsGemsOfferAvailable);
        World.Current.Clock.SkipCalendar(TimeSpan.FromDays(-30));
        Assert.True(IapServiceHelper.IsGemsOfferAvailable);
    }

    [Fact]
    public void AShortSubscriptionNeverEndsALongerOne()
    {
        using var shop = new TrialShop();
        foreach (var id in (string[])[IapProductIds.VipMonth, IapProductIds.VipWeek])
            IapServiceHelper.OpenProductContent(id, IapOperationType.Purchase);
        Assert.Equal(new DateTime(2030, 2, 1), IapServiceHelper.SubscriptionExpirationTime, TimeSpan.FromMinutes(1));
        IapServiceHelper.CancelSubscription();
        Assert.Equal((false, 0), (IapServiceHelper.HasAnySubscription(), GameSaveData.Current.SubscriptionTimestamp));
    }
}

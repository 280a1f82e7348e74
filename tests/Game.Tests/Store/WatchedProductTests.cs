using Tidemark.Game.Edition;
using Tidemark.Game.Tests.Publishing;

namespace Tidemark.Game.Tests.Store;

public sealed class WatchedProductTests
{
    [Fact]
    public void EverythingWithAButtonCanBeHadForVideosAndOldRecordsStay()
    {
        using var world = TestWorld.Create();
        world.Preferences.Set("watchAd", """[{"giftName":"COINS2","watchedTimes":1,"targetTimes":9,"geted":false,"getTime":0,"useDay":0,"videoName":"old"},{"giftName":"VIPYEAR","watchedTimes":0,"targetTimes":30,"videoName":"shop_mfzs"}]""");
        world.CreateObject("Records").AddComponent<MyGameDatasManager>();
        world.Tick();
        var service = IapService.Instance;
        var store = GameSettings.Instance.IAPStoreSettings;
        var sold = IapProductIds.All.Except(store.Tickets.Select(pack => pack.ProductId)).ToList();
        Assert.Equal([], sold.Where(id => service.FindGiftData(id) is not { TargetTimes: > 0, VideoName.Length: > 0 }));
        Assert.Equal((9, "old", 10), (service.GetGiftDataById("coins2")!.TargetTimes, service.GetVideoNameById("coins2"), service.GetGiftDataById("vipyear")!.TargetTimes));
        Assert.StartsWith("""[{"giftName":"COINS2","watchedTimes":1,""", world.Preferences.GetString("watchAd"));
    }

    [Theory]
    [InlineData("{ nonsense", 1)]
    [InlineData("[null, {\"giftName\":null}]", 0)]
    public void AListThatMakesNoSenseBeginsAnew(string written, int errors)
    {
        using var world = TestWorld.Create();
        using var log = new LogCapture();
        world.ThrowsErrors = false;
        world.Preferences.Set("watchAd", written);
        world.CreateObject("Records").AddComponent<MyGameDatasManager>();
        world.Tick();
        Assert.Equal((errors, 1), (log.Errors.Count(), IapService.Instance.FindGiftData("coins1")!.TargetTimes));
    }

    [Fact]
    public void TheLastVideoEarnsAProductAndANewCountBegins()
    {
        using var world = TestWorld.Create();
        world.CreateObject("Records").AddComponent<MyGameDatasManager>();
        world.Tick();
        var service = IapService.Instance;
        Assert.Equal([false, false, true, true], Enumerable.Range(0, 4).Select(_ => service.SetGiftDataById("factorypack")));
        Assert.True(service.GetGiftDataById("FactoryPack") is { Geted: true, GetTime: > 0 });
        service.ResetGiftDataById("factorypack");
        Assert.False(service.SetGiftDataById("factorypack"));
        Assert.Equal(1, service.GetGiftDataById("factorypack")!.WatchedTimes);
    }

    [Fact]
    public void WhatWasEarnedIsOwedUntilTheDiskHasIt()
    {
        using var world = TestWorld.Create();
        using var log = new LogCapture();
        world.ThrowsErrors = false;
        TestWorld.BeginSave();
        var isFull = true;
        world.Files.Stepping += (_, path) =>
        {
            if (isFull && path.StartsWith("gamesave", StringComparison.Ordinal))
                throw new IOException("No space left on device");
        };
        var records = world.CreateObject("Records").AddComponent<MyGameDatasManager>();
        world.Tick();
        while (!IapService.Instance.SetGiftDataById("factorypack")) { }
        records.Settle("factorypack");
        world.Run(5);
        Assert.True(IapService.Instance.GetGiftDataById("factorypack")!.Geted);
        isFull = false;
        world.Run(5);
        Assert.False(IapService.Instance.GetGiftDataById("factorypack")!.Geted);
    }

    [Fact]
    public void WhoseGameEndsBetweenTheSaveAndTheCountGetsNothingTwice()
    {
        using var level = new PlayedLevel("OfferGround");
        while (!IapService.Instance.SetGiftDataById("factorypack")) { }
        level.World.Files.Stepping += static (_, path) =>
        {
            if (path == "preferences.json")
                throw new IOException("The power has failed.");
        };
        MyGameDatasManager.Instance!.Settle("factorypack");
        level.Restart(isKilled: true);
        Assert.False(IapService.Instance.GetGiftDataById("factorypack")!.Geted);
    }

    [Fact]
    public void APackIsWatchedForAndBurstsOutOfTheHero()
    {
        var adverts = new ScriptedAds { IsReady = true };
        using var level = new PlayedLevel("OfferGround", prepare: _ => Tessel.Current.Ads = adverts);
        level.WakeUp();
        level.Session.ShowStore("not_enough", StoreScreen.SnappingResource.Coins);
        level.Run(1);
        Assert.True(level.World.Clock.IsPaused);
        var money = level.Save.GetCurrency((int)Currency.Money);
        var card = level.World.FindAll<StoreScreenProduct>().First(card => card.ProductId == "coins2");
        for (var i = 0; i < 2; i++)
        {
            level.World.Ui.Click(card.GetComponentInChildren<LoomButton>()!);       // the store has opened at the coins
            adverts.Answer(AdResult.Failed);
            level.Run(0.1f);
            card.GetComponentInChildren<LoomButton>()!.Tap();
            adverts.Answer(AdResult.Success);
            level.Run(0.1f);
        }
        level.Run(4);
        Assert.Null(UIScreenLayout.FindScreen<StoreScreen>());
        Assert.Equal((money + 300, 0), (level.Save.GetCurrency((int)Currency.Money), IapService.Instance.GetGiftDataById("coins2")!.WatchedTimes));
    }
}

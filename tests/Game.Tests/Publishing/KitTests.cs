/*
 * Tests where the game meets the publisher's kit: languages, banners, settings from afar,
 * purchases and the question for a rating. Each test makes a PublishingBench first and only then
 * puts a scripted part into Zephkit.Current, if it needs one. These parts return fixed values or
 * write down what they are told, so the asserts can look at both sides: what the game took from
 * the kit and what the kit heard from the game.
 */
using System.Globalization;

namespace Tidemark.Game.Tests.Publishing;

public sealed class KitTests
{
    [Fact]
    public void OnlyLanguagesWithAPlusAreSpoken()
    {
        using var bench = new PublishingBench();
        // Hindi is missing from the row below, so Initialize must fall back to English and also
        // tell the kit so.
        var texts = new ScriptedTexts { Language = ZephkitLanguage.Hindi };
        Zephkit.Current.Texts = texts;
        var provider = new ZephkitLocalizationProvider();
        provider.Initialize();
        // Russian and Arabic carry exactly "+". English is spoken without any entry, while " +"
        // for German and "yes" for French do not count.
        Assert.Equal(["en-US", "ru-RU", "ar"], provider.GetSupportedCultures().Select(culture => culture.Name));
        Assert.Equal(("en-US", ZephkitLanguage.English), (provider.CurrentCulture.Name, texts.Language));

        Assert.False(provider.TryChangeCurrentCulture(CultureInfo.GetCultureInfo("de-DE")));
        // The kit may speak it already, and the game must follow all the same.
        texts.Language = ZephkitLanguage.Arabic;
        Assert.True(provider.TryChangeCurrentCulture(CultureInfo.GetCultureInfo("ar")));
        Assert.Equal("ar", provider.CurrentCulture.Name);
    }

    [Fact]
    public void ABannerWaitsForTheKitsMomentUnlessItIsTakenBack()
    {
        using var bench = new PublishingBench();
        var kit = new ScriptedKitAds { BannerReadyTime = 5 };
        Zephkit.Current.Ads = kit;
        ZephkitApp.init();
        ZephkitApp.Configuration!.AutoBannerTimeouts = true;
        var module = new ZephkitAdsServiceModule();
        module.ShowBanner();
        module.HideBanner();
        // The banner was due at 5 seconds, but it was taken back before that. After 6 seconds the
        // kit must have heard nothing but the hiding.
        bench.Run(6);
        Assert.Equal(["hidden"], kit.Banner);
        kit.BannerReadyTime = 10;
        module.ShowBanner();
        module.ShowBanner();
        // 6 + 5 = 11 seconds lie past the new moment of 10. Two requests made while waiting must
        // give one banner, not two.
        bench.Run(5);
        Assert.Equal(["hidden", "shown"], kit.Banner);
    }

    [Fact]
    public void SettingsFromAfarComeIntoForceAtOnce()
    {
        using var bench = new PublishingBench();
        var core = new ScriptedKitCore { RemoteConfig = """{ "_startingMoney": 250 }""" };
        // The core has to be in place before init, which hands it the configuration. Through that
        // configuration the test later calls RemoteConfigUpdated as the kit would.
        Zephkit.Current.Core = core;
        ZephkitApp.init();
        core.Configuration!.RemoteConfigUpdated!();
        Assert.Equal(250, GameSettings.Instance.StartingMoney);
        // The flag must be down as well, or the settings would still count as waiting to be
        // applied.
        Assert.False(ZephkitApp.ApplyRemoteConfigRequired);
    }

    [Fact]
    public void TheGameStartsWithTheKitAndTellsItOfPurchases()
    {
        using var bench = new PublishingBench();
        var host = AppHost.CreateDefault().AddZephkit().AddLoomkit().Build();
        // The host's start needs the world to go on, so the world runs until the task is done
        // rather than the test waiting for it.
        bench.World.RunUntil(host.RunAsync(default));
        // The failed purchase must leave no report; only receipt 2 is expected in the list.
        IapService.Instance.InvokePurchaseProductComplete(new PurchaseProductResult(PurchaseProductResultCode.Failed, "coins1", "receipt 1"));
        IapService.Instance.InvokePurchaseProductComplete(new PurchaseProductResult(PurchaseProductResultCode.Ok, "coins1", "receipt 2"));
        Assert.Equal(["purchase receipt 2"], bench.Reports.Reports);
        Assert.True(AppReviewService.Instance.IsImpressionAllowed);
        Assert.False(RateAppScreen.HasImpressions);
        var save = TestWorld.BeginSave();
        RateAppScreen.ShowIfRequired();
        Assert.True(RateAppScreen.HasImpressions && save.IsStoreAvailable);
    }

    [Fact]
    public void TheQuestionForARatingCanBeClosedOnceItWasRead()
    {
        using var bench = new PublishingBench(GameContent.Shared);
        var isClosed = false;
        PlainRateAppScreen.ShowIfRequired(_ => isClosed = true);
        bench.Run(0.5f);
        // After half a second Close cannot be tapped yet and the click throws. After 1.5 seconds
        // in all, the same tap closes the screen.
        Assert.Throws<InvalidOperationException>(() => bench.Tap("PlainRateAppScreen", "PlainRateAppScreen/Panel/Close"));
        bench.Run(1);
        bench.Tap("PlainRateAppScreen", "PlainRateAppScreen/Panel/Close");
        bench.Run(0.1f);
        Assert.True(isClosed);
    }

    private sealed class ScriptedTexts : IZephkitTexts
    {
        public ZephkitLanguage Language { get; set; }

        /// <summary>
        /// Gives the same row for every key. It mixes the exact mark with near misses and has no
        /// entry for English or Hindi.
        /// </summary>
        public IReadOnlyDictionary<ZephkitLanguage, string> GetRow(string key) => new Dictionary<ZephkitLanguage, string>
        {
            [ZephkitLanguage.Russian] = "+",
            [ZephkitLanguage.German] = " +",
            [ZephkitLanguage.French] = "yes",
            [ZephkitLanguage.Arabic] = "+",
        };

        public string? GetText(string key, out bool isDefault)
        {
            isDefault = false;
            return null;
        }
    }

    private sealed class ScriptedKitCore : IZephkitCore
    {
        /// <summary>
        /// Null until Start is called; kept so that a test can reach the callbacks that the game
        /// has put into it.
        /// </summary>
        public ZephkitConfiguration? Configuration { get; private set; }
        public bool IsInitialized => true;
        public bool IsPremium => false;
        public string RemoteConfig { get; init; } = "";
        public Canvas? Canvas => null;
        public Canvas? BannerCanvas => null;

        public void Start(ZephkitConfiguration configuration) => Configuration = configuration;
        public void ReportLoaded() { }
        public bool HasCustomPopup(string placement) => false;
    }

    private sealed class ScriptedKitAds : IZephkitAds
    {
        /// <summary>
        /// Can be changed after the module was made, because the test moves the moment between two
        /// requests.
        /// </summary>
        public double BannerReadyTime { get; set; }
        /// <summary>
        /// Shows and hides in the order of the calls, so a banner that is shown twice stands here
        /// twice.
        /// </summary>
        public List<string> Banner { get; } = [];

        public bool IsInterstitialAvailable(string placement) => false;
        public void ShowInterstitial(string placement, Action closed) => closed();
        public bool IsRewardedAvailable(string placement) => false;
        public void ShowRewarded(string placement, Action<bool> closed) => closed(false);
        public void ShowBanner() => Banner.Add("shown");
        public void HideBanner() => Banner.Add("hidden");
    }
}

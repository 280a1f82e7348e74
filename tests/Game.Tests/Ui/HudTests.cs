using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HudTests
{
    [Fact]
    public void MoneyFliesToItsCounterWhichThenCatchesUp()
    {
        using var game = OpenHud();
        var hud = GameHudManager.Instance;
        var gold = game.Get<UIIntTextValue>("Hud/System/Counters/Gold");
        hud.SetCurrency(Currency.Gold, 5, 0);
        Assert.Equal("5", gold.Text.Value);

        hud.SetCurrencyWithFx(Currency.Gold, 7, () => 12, Vector3.Zero, 1);
        Assert.Equal(7, hud.GetCurrencyControl((int)Currency.Gold).Transform.Children.ToArray().Count(child => child.SceneObject.Name == "CurrencyParticle"));
        game.Run(0.8f);
        Assert.Equal(5, gold.Value);
        game.Run(0.2f);
        Assert.InRange(gold.Value, 6, 11);
        game.Run(1.5f);
        Assert.Equal(12, gold.Value);
        Assert.DoesNotContain(hud.GetCurrencyControl((int)Currency.Gold).Transform.Children.ToArray(), child => child.SceneObject.Name == "CurrencyParticle");
    }

    /// <summary>A player who finds a few coins must see the number change.</summary>
    [Theory]
    [InlineData(1029, "1029")]
    [InlineData(99_999, "99999")]
    [InlineData(123_456, "123.4K")]
    public void TheWalletWritesOutWhatHasRoom(int coins, string text)
    {
        using var game = OpenHud();
        GameHudManager.Instance.SetCurrency(Currency.Money, coins, 0);
        Assert.Equal(text, game.Get<UIIntTextValue>("Hud/System/Counters/Money").Text.Value);
    }

    [Fact]
    public void AnythingMayFlyInPlaceOfCoins()
    {
        using var game = UiBench.WithContent("/Hud: { prefab: GameHud }");
        var tickets = GameHudManager.Instance.TicketsCounter;
        var diary = new List<string>();
        Fly("OfferPicture");
        Assert.Equal((3, 0), (Flying(), diary.Count));
        game.Run(1.2f);
        Assert.Equal(0, Flying());
        Assert.Equal(["hit", "landed", "landed", "landed", "end"], diary);
        diary.Clear();
        Fly("Nothing");
        Assert.Equal(["end"], diary);

        void Fly(string prefab)
        {
            FlyingCurrencyFx.Pools[Currency.Ticket] = new FlyingCurrencyFx.CustomImageParticlesPool(prefab);
            FlyingCurrencyFx.Show(new FlyingCurrencyFx.ShowOptions
            {
                Currency = Currency.Ticket,
                CurrencyAmount = 3,
                FirstHitCallback = () => diary.Add("hit"),
                FlyEndRepeatFx = () => diary.Add("landed"),
                Callback = () => diary.Add("end"),
            });
        }
        int Flying() => tickets.Transform.Children.ToArray().Count(child => child.SceneObject.Name == "OfferPicture");
    }

    [Fact]
    public void AGainThatNobodyLetsFlyIsCountedAllTheSame()
    {
        using var game = OpenHud();
        var save = TestWorld.BeginSave();
        GameHudManager.Instance.ShowWallet();
        save.ChangeMoney(77, "test");
        game.Run(1);
        Assert.Equal(0, GameHudManager.Instance.GetCurrencyControl((int)Currency.Money).Amount);
        game.Run(3);
        Assert.Equal(77, game.Get<UIIntTextValue>("Hud/System/Counters/Money").Value);
    }

    [Theory]
    [InlineData(14, Currency.Gold, 14)]
    [InlineData(15, Currency.Gold, 15)]
    [InlineData(400, Currency.Gold, 30)]
    [InlineData(900, Currency.Money, 15)]
    [InlineData(2000, Currency.Money, 20)]
    public void LargeSumsFlyInFewPieces(int value, Currency currency, int pieces) => Assert.Equal(pieces, FlyingCurrencyFx.GetParticlesCountFor(value, currency));

    [Fact]
    public void TheCoinsStayInSightWhileTradingThoughNobodyHasAskedForTheHudYet()
    {
        using var game = UiBench.WithContent("""
            /Hud: { prefab: GameHud }
            /Screen: { Canvas:, /Panel: { prefab: TradePanel, active: false } }
            """);
        var (panel, coins) = (game.Scene.Find("Screen/Panel")!, game.Get<Canvas>("Hud/System/Counters/Money"));
        panel.SetActive(true);
        game.World.Tick();
        Assert.Equal(100, coins.Order);
        panel.SetActive(false);
        Assert.Equal(0, coins.Order);
    }

    [Fact]
    public void TheNameOfThePlaceGivesWayToAHeadline()
    {
        using var game = OpenHud();
        var (name, seen) = (game.Get<Text>("Hud/Game/Place"), game.Get<Group>("Hud/Game/Place"));
        game.Run(0.1f);
        name.Value = "Coral Beach";
        game.Run(0.3f);
        Assert.Equal(1, seen.Alpha);
        Moments.Announce("Coral Beach", 1);
        game.Run(0.3f);
        Assert.Equal(0, seen.Alpha);
    }

    [Fact]
    public void EscapeAsksOnceAndOnlyWhenItMay()
    {
        using var game = OpenHud();
        GameHudManager.canShowExit = false;
        PressEscape(game);
        Assert.Empty(UIScreenLayout.Screens);
        GameHudManager.canShowExit = true;
        // Impatient fingers, while it comes and while it goes.
        PressEscape(game, 0);
        PressEscape(game, 0.1f);
        PressEscape(game);
        Assert.IsType<ExitGameScreen>(Assert.Single(UIScreenLayout.Screens));
        Assert.True(game.World.Clock.IsPaused);

        PressEscape(game, 0.1f);
        PressEscape(game);
        Assert.Empty(UIScreenLayout.Screens);
        Assert.False(game.World.Clock.IsPaused);
        PressEscape(game);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Fact]
    public void OneButtonOffersTheSettingsOrThePause()
    {
        using var game = OpenHud();
        var hud = GameHudManager.Instance;
        var (settings, pause) = (game.Scene.Find("Hud/System/Settings")!, game.Scene.Find("Hud/System/Pause")!);
        Assert.Equal((true, false), (settings.IsActive, pause.IsActive));
        hud.SettingsButtonMode = SettingsScreen.Mode.Pause;
        Assert.Equal((false, true), (settings.IsActive, pause.IsActive));
        // The second tap of an impatient finger.
        game.World.Ui.Click(pause.GetComponent<LoomButton>()!);
        game.Tap(pause.GetComponent<LoomButton>()!);
        game.Run(0.5f);
        Assert.True(game.World.Clock.IsPaused);
        Assert.Single(UIScreenLayout.Screens);
        hud.IsSettingsButtonVisible = false;
        Assert.False(pause.IsActive);
    }

    /// <summary>The cross of a page that closes by itself lies where the pause button comes to light.</summary>
    [Fact]
    public void AClickForAPageThatHasJustClosedDoesNotPause()
    {
        using var game = OpenHud();
        GameHudManager.Instance.SettingsButtonMode = SettingsScreen.Mode.Pause;
        var pause = game.Scene.Find("Hud/System/Pause")!.GetComponent<LoomButton>()!;
        game.Tap(pause);
        game.Run(0.5f);
        PressEscape(game, pause: 0);
        Assert.True(game.World.RunUntil(static () => UIScreenLayout.IsClear, 2));
        game.Tap(pause);
        game.Run(0.5f);
        Assert.True(UIScreenLayout.IsClear);
        game.Tap(pause);
        game.Run(0.5f);
        Assert.False(UIScreenLayout.IsClear);
    }

    private static UiBench OpenHud() => UiBench.WithContent("/Hud: { prefab: GameHud }");

    private static void PressEscape(UiBench game, float pause = 0.5f)
    {
        game.World.Input.Hold(Key.Escape);
        game.World.Tick();
        game.World.Input.Release(Key.Escape);
        game.Run(pause);
    }

    [Fact]
    public void NewsOfTheHomeMoveNoButtonAndWaitForWhoLooksIntoAWindow()
    {
        using var level = new PlayedLevel("Level");
        level.Save.IsStoreAvailable = true;
        level.Session.RunLevel();
        level.Run(1);
        var scene = level.Session.SceneObject.Scene!;
        var (store, news) = (scene.Find("Screen/Buttons/Store")!.Transform, scene.Find("Screen/Buttons/Home")!);
        var place = store.Position;
        level.Session.OnNewHomeItemCountChange(true);
        level.Run(1);
        Assert.Equal((true, place), (store.SceneObject.IsActiveInHierarchy, store.Position));
        HeroScreen.Show(new HeroScreen.Parameters());
        level.Run(10);
        UIScreenLayout.FindScreen<HeroScreen>()!.Close();
        level.Run(3);
        Assert.True(news.IsActive);
        level.Run(3);
        Assert.Equal((false, place), (news.IsActive, store.Position));
    }
}

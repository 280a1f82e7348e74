/*
 * Tests the gift of ZhuDongScreen: when it comes by itself, what keeps it away, what it offers and
 * what it pays. Two tests play a level and depend on exact seconds of walking and standing still,
 * so a change of one duration shifts the checks after it. Others open the screen directly with
 * Show and tap its buttons. The last test is about a panel that puts adverts aside while it is
 * open and brings them back when it closes.
 */
using System.Numerics;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class GiftTests
{
    [Theory]
    [InlineData(false, 90)]
    [InlineData(true, 300)]
    public void AGiftComesByItselfToWhoHasAFreeMindAndIsGivenOnce(bool isPeriodGiven, float period)
    {
        // The core decides the period between gifts: 300 seconds with DesktopCore, 90 with
        // ScriptedCore.
        using var level = new PlayedLevel("OfferGround", prepare: _ => Tessel.Current.Core = isPeriodGiven ? new DesktopCore() : new ScriptedCore());
        level.WakeUp();
        level.Session.RunLevel();
        // The condition returns false on purpose, so the run lasts its full 95 or 305 seconds
        // while blows are noted all the way. The period is over by then, but a fight must hold the
        // gift back.
        level.World.RunUntil(() =>
        {
            Doings.Current.NoteBlow();
            return false;
        }, period + 5);
        Assert.False(GameHudManager.ShowingZhuDongScene);
        // Eight quiet seconds after the last blow are not enough either, because he has not walked
        // yet.
        level.Run(8);
        Assert.False(GameHudManager.ShowingZhuDongScene);
        // He has read what comes next, and sets out. Whoever only stops for a breath has other things in mind.
        foreach (var way in (Key[])[Key.Up, Key.Down, Key.Up])
        {
            level.Walk(way, 0.2f);
            level.Run(4.5f);
            Assert.Empty(EmojiFactory.Instance.ActiveProducts);
        }
        // Where he rests he sees something first, and can still walk on.
        level.Run(1);
        // Since the third walk he has stood for 4.5 + 1 = 5.5 seconds. That brings the emoji,
        // while the 4.5 seconds of each earlier stop did not.
        Assert.Single(EmojiFactory.Instance.ActiveProducts);
        level.Walk(Key.Down, 0.2f);
        level.Run(4);
        Assert.False(GameHudManager.ShowingZhuDongScene);
        // The short walk started the rest anew: 4 seconds are too few for the screen, 4 + 3 = 7
        // are enough.
        level.Run(3);
        Assert.True(GameHudManager.ShowingZhuDongScene);

        var before = level.Save.GetMoney();
        var take = level.World.Find<ZhuDongScreen>()!.SceneObject.Find("Panel/Take")!.GetComponent<LoomButton>()!;
        take.Tap();
        // The second tap comes before the world has run on, and must not pay again: the sum grows
        // by 20, not by 40.
        take.Tap();
        level.Run(1);
        Assert.Equal(before + 20, level.Save.GetMoney());
        Assert.False(GameHudManager.ShowingZhuDongScene);
        // Together with the second above this makes period - 4 seconds since the gift was taken,
        // still short of the next one.
        level.Run(period - 5);
        Assert.False(GameHudManager.ShowingZhuDongScene);
    }

    [Theory]
    [InlineData("the treasure of a boss")]
    [InlineData("animals")]
    [InlineData("a chest")]
    [InlineData("a feast")]
    public void WhoHasSomethingBeforeHimIsLeftAlone(string what)
    {
        using var level = new PlayedLevel(what == "the treasure of a boss" ? "Cave_01_Roots" : "OfferGround");
        level.WakeUp();
        level.Session.RunLevel();
        level.World.Preferences.Set(GameHudManager.islandGo, 1);
        if (what == "the treasure of a boss")
            CaveEnemySet.Instance!.Enemies.Find(foe => foe.IsBoss)!.Health!.FakeKill();
        // 310 seconds outlast even the longer period of 300, so the gift is due and only what lies
        // before him can hold it back.
        level.Run(310);
        level.Walk(Key.Up, 0.2f);
        level.Save.IsHoldingAnimal = what == "animals";
        var chest = what == "a chest" ? OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, level.Hero.Position + 8 * Vector3.UnitX, "test") : null;
        // The object is made in every case but gets its Festivity in one only, so it can be
        // destroyed below without a check. Chest and feast both stand 8 units from the hero.
        var feast = level.World.CreateObject("Feast");
        feast.Transform.Position = level.Hero.Position + 8 * Vector3.UnitX;
        if (what == "a feast")
            feast.AddComponent<Festivity>();
        level.Run(8);
        Assert.False(GameHudManager.ShowingZhuDongScene);
        level.Save.IsHoldingAnimal = false;
        chest?.Destroy();
        level.World.Destroy(feast);
        level.Run(8);
        // Animals, chest and feast were cleared away above, and eight quiet seconds later the gift
        // comes. Nothing clears away the boss's treasure, so there it must still be missing.
        Assert.Equal(what != "the treasure of a boss", GameHudManager.ShowingZhuDongScene);
    }

    [Fact]
    public void ItHoldsOnlyWhatHeCanCarry()
    {
        using var level = new PlayedLevel("OfferGround");
        level.WakeUp();
        level.Session.RunLevel();
        var bag = level.Save.Backpack;
        GameHudManager.Instance!.AddZhudongData(ResourceType.Wood);
        var offered = new HashSet<string>();
        foreach (var room in (int[])[50, 49])
        {
            offered.Clear();
            // The offer differs from one showing to the next, so the labels of twelve showings are
            // collected before they are judged.
            for (var i = 0; i < 12; i++)
            {
                // Each gift taken fills the bag, so the limit is set anew to leave exactly 50 or
                // 49 places free.
                bag.ResourcesLimit = bag.ResourcesTotal + room;
                ZhuDongScreen.Show(new ZhuDongScreen.Parameters());
                level.Run(0.5f);
                var panel = level.World.Find<ZhuDongScreen>()!.SceneObject.Find("Panel")!;
                offered.Add(panel.Find("More/Face/Label")!.GetComponent<Text>()!.Value);
                panel.Find("Take")!.GetComponent<LoomButton>()!.Tap();
                level.Run(0.5f);
            }
            // With 50 places an offer of 50 must turn up; with 49 it must not, since it would not
            // fit.
            Assert.Equal(room == 50, offered.Contains("50"));
        }
    }

    [Fact]
    public void AVideoMakesItTenTimesAsMuch()
    {
        using var bench = Open();
        var save = TestWorld.BeginSave();
        GameTest.isSkipVideoAd = true;
        ZhuDongScreen.Show(new ZhuDongScreen.Parameters());
        bench.Run(1);
        var before = save.GetMoney();
        bench.Tap("ZhuDongScreen", "ZhuDongScreen/Panel/More");
        bench.Run(1);
        // 200 is ten times the 20 that the Take button pays.
        Assert.Equal(before + 200, save.GetMoney());
        Assert.Null(bench.World.Find<ZhuDongScreen>());
    }

    [Fact]
    public void APanelPutsTheAdvertsBackWhereTheyWere()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly);
        // The panel starts inactive, so that banner and message can be opened before its component
        // wakes. The placement game_in and the index 3 come back in the statistics event below.
        content.AddText("Panels.scene.yaml", """
            /High: { Canvas, AdLoadMsgH }
            /Low: { Canvas, AdLoadMsgL }
            /Panel:
              active: false
              Canvas:
              MyPanelSetAdsStatus: { showLoadMsg: true, showLoadMsgLow: true, shouldShowBanner: false, plaqueNameStr: game_in, plaqueIndex: 3, needHideGo: /Close }
              /Close:
            """);
        using var bench = new PublishingBench(content);
        // PublishingBench sets its own Ads only if it is given no content, so a test with its own
        // library has to do it.
        Tessel.Current.Ads = bench.Ads;
        var panel = bench.World.LoadScene("Panels").Find("Panel")!;
        AD.OpenBanner();
        AD.ShowLoadMsgH();
        panel.SetActive(true);
        Assert.Equal((false, false), (AD.isShowingH, AD.isBannerShowing));
        Assert.False(panel.Find("Close")!.IsActive);
        // Close is hidden at first and must be back after 1.6 seconds, when the advert has been
        // opened and reported.
        bench.Run(1.6f);
        Assert.True(panel.Find("Close")!.IsActive);
        Assert.Equal("game_in", bench.Ads.Opened[^1]);
        Assert.Equal("self_Plaque game_in=3", bench.Statistics.Events[^1]);
        panel.SetActive(false);
        Assert.Equal((true, true, true), (AD.isShowingH, AD.isLoadMsgOpened, AD.isBannerShowing));
    }

    /// <summary>
    /// The scene is added to a library from Read and not to GameContent.Shared, which other tests
    /// use as well.
    /// </summary>
    private static PublishingBench Open()
    {
        var content = GameContent.Read();
        content.AddText("Hud.scene.yaml", "/Hud: { prefab: GameHud }");
        var bench = new PublishingBench(content);
        bench.World.LoadScene("Hud");
        bench.World.Tick();
        return bench;
    }
}

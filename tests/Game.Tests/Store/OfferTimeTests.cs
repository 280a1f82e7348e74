namespace Tidemark.Game.Tests.Store;

public sealed class OfferTimeTests
{
    [Theory]
    [InlineData(10, 4)]                     // 6, 2 and -2 are left after three ticks
    [InlineData(0, 1)]
    public void AnOfferEndsInTheTickAfterItsTime(float seconds, int ticks)
    {
        var (offers, ended) = (new OfferTimeController<string>(), new List<string>());
        offers.Expired += type =>
        {
            ended.Add(type);
            // What listeners begin belongs to the next tick.
            if (type == "pig")
                offers.Create("wolf", 1);
        };
        offers.Create("pig", seconds);
        for (var tick = 1; tick < ticks; tick++)
            offers.Update(4);
        Assert.Empty(ended);
        offers.Update(4);
        Assert.Equal(("pig", 0, 1), (Assert.Single(ended), offers.GetTime("pig"), offers.GetTime("wolf")));
    }

    [Fact]
    public void AGoldenToolRestsBeforeTheNextOne()
    {
        using var world = Begin();
        var (boosts, ended) = (PlayerBoostController.Instance!, 0);
        boosts.Expired += _ => ended++;
        PlayerActiveBoostController.Instance!.ApplyOfferBonus(UpgradeType.Axe, createIcon: false);
        world.Clock.Pause(world);
        world.Run(boosts.Time + 1);
        Assert.True(boosts.HasActive(UpgradeType.Axe));
        world.Clock.Resume(world);
        world.Run(boosts.Time + 0.1f);
        Assert.Equal((1, false, true, false), (ended, boosts.HasActive(), boosts.HasActiveCooldown(UpgradeType.Axe), boosts.CanCreate));
        world.Run(GameSettings.Instance.BoostCooldownTime);
        Assert.True(boosts.CanCreate);

        boosts.Create(UpgradeType.Pickaxe, createIcon: false);
        boosts.RemoveAllOffers();
        world.Tick();
        Assert.Equal((1, true), (ended, boosts.CanCreate));
    }

    [Fact]
    public void TheNextLevelShowsTheSameTimeOnce()
    {
        using var world = Begin("/Hud: { prefab: GameHud }");
        var boosts = PlayerBoostController.Instance!;
        boosts.Create(UpgradeType.Axe, createIcon: true);
        world.Run(5);
        boosts.OnLevelLoaded();
        world.Run(1);
        Assert.Single(TimerIconFactory.Instance.ActiveProducts);
        // It waits for who is busy on a screen.
        InventoryScreen.Show();
        world.Run(boosts.Time);
        Assert.InRange(boosts.GetOfferTime(UpgradeType.Axe), boosts.Time - 7, boosts.Time - 5);
        Assert.Single(TimerIconFactory.Instance.ActiveProducts);
        UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
        world.Run(1);
        world.Run(boosts.Time - 5);
        Assert.Empty(TimerIconFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void TheHudTellsHowLongGemsAreOnOffer()
    {
        using var world = Begin("""
            /Level: { GameSession: { gemsOfferTimer: /Timer }, Canvas:, /Timer: { InternalTimer: { secondsLeft: 65.5 } } }
            /Hud: { Canvas:, /Gems: { Group:, LoomButton:, OfferButtonModule: { canvasGroup: ., container: /Look, timerText: /Look/Time }, /Look: { /Time: { Text: } } } }
            """);
        var button = world.Find<OfferButtonModule>()!;
        world.Run(0.1f);
        Assert.Equal((true, "01:05"), (button.IsActive, button.GetComponentInChildren<Text>()!.Value));
        world.Run(66);
        Assert.False(button.IsActive);
    }

    private static World Begin(string scene = "")
    {
        var content = GameContent.Read();
        content.AddText("Offers.scene.yaml", "/Game: { PlayerBoostController:, PlayerActiveBoostController: }\n" + scene);
        var world = TestWorld.Create(content);
        TestWorld.BeginSave();
        LoneScene.Prepare();
        world.LoadScene("Offers");
        return world;
    }
}

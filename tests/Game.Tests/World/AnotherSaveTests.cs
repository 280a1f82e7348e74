namespace Tidemark.Game.Tests;

/// <summary>The player goes on with another save while the game runs.</summary>
public sealed class AnotherSaveTests
{
    [Fact]
    public void APaidProductComesAlongToAnotherSaveOnce()
    {
        using var level = new PlayedLevel();
        level.Save.AddTransaction("paid", IapProductIds.Coins2);
        var coins = GameSettings.Instance.IAPStoreSettings.Coins.First(static pack => pack.ProductId == IapProductIds.Coins2).Reward.Amount;
        for (var change = 0; change < 2; change++)
        {
            level.Take(new GameSaveData());
            Assert.Equal((coins, coins), (level.Save.GetMoney(), level.Game.HudManager.GetCurrencyControl((int)Currency.Money).Amount));
        }
    }

    [Theory]
    [InlineData(FileStep.Rename)]
    [InlineData(FileStep.Finish)]
    public void AGameWithoutAdvertsStaysPaidWhereverTheChangeIsCutOff(FileStep step)
    {
        using var level = new PlayedLevel();
        level.World.Files.Stepping += (present, path) =>
        {
            if (present == step && path == "gamesave.json")
                throw new OperationCanceledException();
        };
        GameManager.ReapplyGameSaveAndRestartLevel(new GameSaveData { ZephkitIsPremium = true });
        level.Restart(isKilled: true);
        Assert.Equal((true, true), (Zephkit.Current.Core.IsPremium, level.Save.ZephkitIsPremium));
    }

    [Fact]
    public void TheTideLiesOverTheGameUntilTheIslandIsThere()
    {
        using var level = new PlayedLevel(prepare: static world => world.SceneLoaded += scene => Look(world, scene));
        level.Run(1);
        level.Take(new GameSaveData { IntroWasPassed = true, StartReverieWasShown = true });
        Assert.True(GameHudManager.IsCovered);
        level.Run(1);
        Assert.False(GameHudManager.IsCovered);
        Assert.Equal((true, true), (level.World.Find<LoomAppSplash>() is null, GameStart.IsOver));

        static void Look(World world, Scene scene)
        {
            if (!world.State<GameStart>().IsBehindTide)
                return;
            Assert.Equal(1, world.Find<SplashTransitionBackground>()!.Fade);
            Assert.Null(world.Find<LoomAppSplash>());
        }
    }
}

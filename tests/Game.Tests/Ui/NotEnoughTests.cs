namespace Tidemark.Game.Tests;

public sealed class NotEnoughTests
{
    [Fact]
    public void MissingMoneyLeadsToTheStoreOnceItIsOpen()
    {
        using var game = Open(out var save, out var store);
        NotEnough.Money();
        Assert.Equal("Not enough coins", game.World.Find<CommonAlert>()!.GetComponentInChildren<LocalizedTextModule>()!.Text);
        save.IsStoreAvailable = true;
        NotEnough.Money();
        Assert.Equal(["not_enough Coins"], store.Visits);
    }

    [Fact]
    public void APressRightAfterAPurchaseDoesNotMeanTheStore()
    {
        using var game = Open(out var save, out var store);
        save.IsStoreAvailable = true;
        save.SetMoney(10, "test");
        var price = game.Get<CurrencyButtonModule>("Screen/Price");
        price.NotEnough += static _ => NotEnough.Money();
        price.SuccessPurchase += () => price.Init((int)Currency.Money, 20);
        price.Init((int)Currency.Money, 10);
        foreach (var (pause, visits) in (ReadOnlySpan<(float, int)>)[(1, 0), (1, 0), (2, 1)])
        {
            game.Run(pause);
            game.Tap(price.Button!);
            Assert.Equal(visits, store.Visits.Count);
        }
        Assert.Equal(0, save.GetMoney());
    }

    [Theory]
    [InlineData(ResourceType.Scroll, "Store", "Portal", true)]
    [InlineData(ResourceType.Gold, "Portal", "Store", false)]      // no cave is open
    [InlineData(ResourceType.Map, "Lighthouse", "", false)]
    public void AHintOffersTheWaysThatThereAre(ResourceType resource, string chosen, string other, bool isTaken)
    {
        using var game = Open(out var save, out var store);
        (save.IsStoreAvailable, save.IsDungeonStoreResourceAvailable) = (true, true);
        // A mission counts how often this event is raised.
        var flagsDesigned = 0;
        save.VavazovoScreenWasShown += () => flagsDesigned++;
        var answers = new List<bool>();
        NotEnough.ShowAdvancedHint(resource, answers.Add, showStore: resource != ResourceType.Map);
        game.Run(0.5f);
        var ways = UIScreenLayout.FindScreen<ResourcesHintScreen>()!.SceneObject.Find("Panel/Ways")!;
        Assert.Equal(new[] { chosen, other }.Where(way => way != "").Order(), ways.Transform.Children.ToArray().Where(way => way.SceneObject.IsActive).Select(way => way.Name).Order());
        game.Tap(ways.Find(chosen)!.GetComponent<LoomButton>()!);
        game.Run(0.5f);
        Assert.Equal([isTaken], answers);
        Assert.Equal(isTaken ? ["not_enough Scrolls"] : [], store.Visits);
        Assert.Equal(0, flagsDesigned);
    }

    private static UiBench Open(out GameSaveData save, out OpenStore store)
    {
        var game = UiBench.WithContent("/Level: { OpenStore: }\n/Screen: { Canvas:, UiInput:, /Price: { prefab: Button, CurrencyButtonModule: } }");
        TestWorld.BeginSave();
        save = GameSaveData.Instance!;
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{"_iapSettings":{"_iapStoreAvailable":true}}""");
        store = game.Get<OpenStore>("Level");
        return game;
    }
}

namespace Tidemark.Game.Tests.Store;

public sealed class NewOfferTests
{
    [Fact]
    public void ANewKindOfOfferWaitsForAWhileAfterTheLastOne()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-Vegetable-12");
        var player = new Player(level);
        player.Begin();
        player.Rest(4);
        var start = level.Hero.Transform.Position;
        level.Visit(level.World.Find<ResourcePackOfferHandler>()!.Transform);
        player.Rest(1);
        Assert.NotNull(level.World.Find<ResourcePackOfferButton>());
        level.Hero.GetComponent<NavAgent>()!.Warp(start);
        player.Rest(60);
        Assert.False(OffersTool());
        player.Rest(60);
        Assert.True(OffersTool());

        bool OffersTool() => OfferResource.CanCreate(level.Hero.GetComponent<ResourceCollector>()!, OfferResourceType.Tool, force: true);
    }

    [Fact]
    public void ANewKindOfOfferOpensToWhoStaysThere()
    {
        using var level = new PlayedLevel();
        level.BeginTask("Build_SapphireMine");
        level.Run(8);
        NewOffer.Note("Another");
        level.Visit(level.World.Find<ResourcePackOfferHandler>()!.Transform);
        level.Run(2);
        Assert.Null(level.World.Find<ResourcePackOfferButton>());
        level.Run(2);
        Assert.NotNull(level.World.Find<ResourcePackOfferButton>());
        level.Visit(level.World.Find<CharacterBackpackOffer>()!.Transform);
        level.Run(2);
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(4);
        Assert.NotNull(CharacterBackpackOffer.GetCurrentScreen());
    }

    [Fact]
    public void SpaceAsksForANewKindOfOfferAtOnce()
    {
        using var level = new PlayedLevel();
        level.BeginTask("Build_SapphireMine");
        level.Run(8);
        NewOffer.Note("Another");
        level.Visit(level.World.Find<ResourcePackOfferHandler>()!.Transform);
        Assert.Null(level.World.Find<ResourcePackOfferButton>());
        level.Walk(Key.Space, 0.1f);
        Assert.NotNull(level.World.Find<ResourcePackOfferButton>());
    }

    [Fact]
    public void APackOfTheStoreWaitsAgainIfSomethingNewHasComeBeforeTheHeroRests()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-Vegetable-12");
        var player = new Player(level);
        player.Begin();
        level.Session.ShowBundleOffer(IAPStoreBundleType.FarmerPack);
        player.Rest(10);
        level.Walk(Key.Up, 0.3f);
        NewOffer.Note("Another");
        level.Run(60);
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(70);
        Assert.IsType<StoreBundleScreen>(Assert.Single(UIScreenLayout.Screens));
    }
}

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
}

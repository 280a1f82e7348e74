namespace Tidemark.Game.Tests.Store;

public sealed class GivenRewardTests
{
    [Theory]
    [InlineData(7)]
    [InlineData(100)]
    [InlineData(333)]
    public void AllOfARewardBurstsOut(int amount)
    {
        using var level = new PlayedLevel("OfferGround");
        var reward = new CoinsReward(null, amount);
        Assert.Equal($"+{amount}", reward.Text);
        var before = level.Save.GetMoney();
        reward.Give(level.World.Find<CharacterBackpackOffer>()!.Transform, "test");
        level.Run(3);
        Assert.Equal(amount, level.Save.GetMoney() - before);
    }

    [Theory]
    [InlineData("iron_sword", 1, 0)]
    [InlineData("no_such_thing", 0, 1)]
    public void AnItemThatIsUnknownIsReportedAndTheOthersAreGiven(string id, int items, int errors)
    {
        using var level = new PlayedLevel("OfferGround");
        using var log = new LogCapture();
        IReward[] pack = [new ItemReward(new EquipmentItem(id)), new ItemReward(null), new TicketsReward(null, 3)];
        Assert.Equal((1, "1"), (pack[0].Amount, pack[0].Text));
        foreach (var reward in pack)
            reward.Give(level.World.Find<CharacterBackpackOffer>()!.Transform, "test");
        level.Run(1);
        Assert.Equal((items, errors, 3), (level.World.FindAll<InventoryResource>().Count, log.Errors.Count(), level.World.FindAll<Resource>().Sum(ticket => ticket.Amount)));
    }

    [Fact]
    public void PacksOfTheStoreHoldOnlyWhatCanLieOnTheGround()
    {
        using var world = new World(GameContent.Shared);
        var settings = GameSettings.Instance;
        var items = settings.IAPStoreSettings.Bundles.SelectMany(bundle => bundle.Rewards).Where(reward => reward.RewardType == RewardType.Bag);
        Assert.All(items, reward => Assert.InRange((int)settings.GetEquipmentItemEconomyDescriptor(reward.Id!)!.Type, 0, 5));
    }
}

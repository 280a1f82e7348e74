namespace Tidemark.Game.Tests;

public sealed class ResourceStorageContainerTests
{
    private readonly Purse _purse = new();
    private readonly List<string> _news = [];

    [Theory]
    [InlineData(5, 10, 7, false, 5)]                                    // as much as fits
    [InlineData(5, 10, 7, true, 7)]
    [InlineData(0, 10, -3, true, 0)]
    [InlineData(2_000_000_000, int.MaxValue, 2_000_000_000, true, 147_483_647)]
    public void AddingTellsWhatWasReallyAdded(int held, int limit, int count, bool force, int added)
    {
        var storage = new ResourceStorageContainer("Sawmill") { ResourcesLimit = limit };
        storage.AddResource(ResourceType.Wood, held, "test", true);
        Assert.Equal(added, storage.AddResource(ResourceType.Wood, count, "test", force));
        Assert.Equal(held + added, storage.ResourcesTotal);
        Assert.Equal(Math.Max(0, limit - held - added), storage.GetAvailablePlace(ResourceType.Stone));
    }

    [Fact]
    public void MoneyGoesThroughTheBackpackIntoTheWallet()
    {
        var backpack = Backpack();
        _purse.Amounts[(int)Currency.Gold] = 10;
        Assert.Equal(5, backpack.AddResource(ResourceType.Gold, 5, "gift"));
        backpack.RemoveResource(ResourceType.Gold, 100, "shop");

        Assert.Equal(0, _purse.Amounts[(int)Currency.Gold]);
        Assert.Equal((0, 0), (backpack.ResourcesTotal, backpack.GetResources().Count));
        Assert.Equal(["first Gold", "Gold 10 to 15: gift", "Gold 15 to 0: shop"], _news);

        _purse.Amounts[0] = int.MaxValue - 1;
        Assert.Equal(1, backpack.AddResource(ResourceType.Money, 50, "gift"));
    }

    [Fact]
    public void KeepsakesTakeNoRoomInTheBackpackOnly()
    {
        var (backpack, chest) = (Backpack(), new ResourceStorageContainer("ContainerStorage"));
        foreach (var type in new[] { ResourceType.Map, ResourceType.FossilEnd, ResourceType.PortalStoneRed, ResourceType.FossilCommon, ResourceType.Wood })
        {
            backpack.AddResource(type, 1, "test");
            chest.AddResource(type, 1, "test");
        }
        Assert.Equal((2, 5), (backpack.ResourcesTotal, chest.ResourcesTotal));
    }

    [Fact]
    public void OldMoneyAndOldMistakesArePutRight()
    {
        var backpack = Newtonsoft.Json.JsonConvert.DeserializeObject<ResourceStorageContainer>(
            """{"r":{"Gold":7,"Wood":-2,"Stone":4,"Fish2":3},"rt":99,"rl":10,"ps":true}""", SaveFormat.CreateSettings())!;
        backpack.Wallet = _purse;
        backpack.MigrateResourceToCurrency(ResourceType.Gold);
        backpack.ConvertResource(ResourceType.Fish2, ResourceType.Fish, "save_migration");
        backpack.RecalculateResources();

        Assert.Equal(7, _purse.Amounts[(int)Currency.Gold]);
        Assert.Equal((0, 3, 7), (backpack.GetResource(ResourceType.Wood), backpack.GetResource(ResourceType.Fish), backpack.ResourcesTotal));
    }

    private ResourceStorageContainer Backpack()
    {
        var backpack = new ResourceStorageContainer(ResourceStorage.PlayerStorageName) { Wallet = _purse };
        backpack.UniqueResourceCollected += type => _news.Add($"first {type}");
        backpack.ResourceUpdated += (type, now, before, placement) => _news.Add($"{type} {before} to {now}: {placement}");
        return backpack;
    }

    private sealed class Purse : IWallet
    {
        public int[] Amounts { get; } = new int[4];

        public int GetCurrency(int index) => Amounts[index];
        public int ChangeCurrency(int index, int difference, string placement) => Amounts[index] += difference;
    }
}

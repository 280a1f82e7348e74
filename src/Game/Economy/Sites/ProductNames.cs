namespace Tidemark.Game;

/// <summary>What can be built or bought for goods. Each has its price in the settings.</summary>
internal sealed class ProductNames : INames
{
    public string Thing => "product";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<ProductEconomyDescriptor>("id");
}

namespace Tidemark.Game;

/// <summary>The names of all that can be built or bought for goods.</summary>
internal sealed class ProductNames : INames
{
    public string Thing => "product";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<ProductEconomyDescriptor>("id");
}

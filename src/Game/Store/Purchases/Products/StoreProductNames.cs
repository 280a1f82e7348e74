namespace Tidemark.Game;

/// <summary>The ids of all products of the store, which content may name.</summary>
internal sealed class StoreProductNames : INames
{
    public string Thing => "product of the store";

    public IEnumerable<string> Find(WrittenContent content) => IapProductIds.All;
}

namespace Tidemark.Game;

/// <summary>What the store can sell.</summary>
internal sealed class StoreProductNames : INames
{
    public string Thing => "product of the store";

    public IEnumerable<string> Find(WrittenContent content) => IapProductIds.All;
}

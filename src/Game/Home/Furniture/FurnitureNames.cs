namespace Tidemark.Game;

/// <summary>What the home is furnished with.</summary>
internal sealed class FurnitureNames : INames
{
    public string Thing => "piece for the home";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<HomePartEconomyDescriptor>("id");
}

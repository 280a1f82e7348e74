namespace Tidemark.Game;

/// <summary>The ids of all pieces for the home.</summary>
internal sealed class FurnitureNames : INames
{
    public string Thing => "piece for the home";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<HomePartEconomyDescriptor>("id");
}

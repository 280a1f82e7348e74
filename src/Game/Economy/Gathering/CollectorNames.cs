namespace Tidemark.Game;

/// <summary>Who gathers and pays.</summary>
internal sealed class CollectorNames : INames
{
    public string Thing => "collector";

    public IEnumerable<string> Find(WrittenContent content) => [ResourceStorage.PlayerMask, .. content.TextsOf<ResourceCollector>("id")];
}

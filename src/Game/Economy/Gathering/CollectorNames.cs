namespace Tidemark.Game;

/// <summary>The ids of collectors, such as the hero and the workers, that content may name.</summary>
internal sealed class CollectorNames : INames
{
    public string Thing => "collector";

    public IEnumerable<string> Find(WrittenContent content) => [ResourceStorage.PlayerMask, .. content.TextsOf<ResourceCollector>("id")];
}

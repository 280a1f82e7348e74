namespace Tidemark.Game;

/// <summary>The ids of the teleport stones.</summary>
internal sealed class TeleportNames : INames
{
    public string Thing => "teleport";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<Teleport>("id");
}

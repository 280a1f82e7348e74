namespace Tidemark.Game;

/// <summary>Where teleports lead.</summary>
internal sealed class TeleportNames : INames
{
    public string Thing => "teleport";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<Teleport>("id");
}

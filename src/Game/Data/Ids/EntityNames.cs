namespace Tidemark.Game;

/// <summary>The ids under which the save knows objects.</summary>
internal sealed class EntityNames : INames
{
    public string Thing => "object with the id";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<EntityId>("id");
}

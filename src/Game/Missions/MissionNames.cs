namespace Tidemark.Game;

/// <summary>The names of all missions that an island lists.</summary>
internal sealed class MissionNames : INames
{
    public string Thing => "mission";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<MissionsList>("missions");
}

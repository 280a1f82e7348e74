namespace Tidemark.Game;

/// <summary>The missions that come on some island.</summary>
internal sealed class MissionNames : INames
{
    public string Thing => "mission";

    public IEnumerable<string> Find(WrittenContent content) => content.TextsOf<MissionsList>("missions");
}

namespace Tidemark.Game;

/// <summary>The names of all levels.</summary>
internal sealed class LevelNames : INames
{
    public string Thing => "level";

    public IEnumerable<string> Find(WrittenContent content) =>
        content.Trees.Where(tree => GameStart.IsLevel(tree.Root)).Select(tree => tree.Root.Name);
}

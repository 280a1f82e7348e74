namespace Tidemark.Game;

/// <summary>Checks that the settings list every level. Developers choose a level from that list in the console.</summary>
internal sealed class LevelListCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var listed = content.TextsOf<GameSettings>("debugLevels").ToHashSet();
        return content.Trees.Where(tree => listed.Count > 0 && GameStart.IsLevel(tree.Root) && !listed.Contains(tree.Root.Name))
            .Select(level => new ContentError(level.Path, 1, 1, $"'debugLevels' in the settings lacks '{level.Root.Name}'."));
    }
}

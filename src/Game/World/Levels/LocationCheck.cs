namespace Tidemark.Game;

/// <summary>Checks that the hero comes to every level, and that missions begin on every island that has some.</summary>
internal sealed class LocationCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var islands = content.TextsOf<MissionsList>("levelName").ToHashSet();
        var arrivals = content.ValuesOf<Location>("playerCharacterSpawnPoint").Select(arrival => arrival.File).ToHashSet();
        foreach (var (path, root) in content.Trees.Where(tree => GameStart.IsLevel(tree.Root)))
        {
            if (!arrivals.Contains(path))
                yield return content.MistakeAt(path, nameof(Location), "Without a 'playerCharacterSpawnPoint' no hero comes here.");
            if (islands.Contains(root.Name) && root.GetComponentInChildren<Location>(includeInactive: true) is not { IsIsland: true })
                yield return content.MistakeAt(path, nameof(Location), "Without 'isIsland: true' the missions of this level never begin.");
        }
    }
}

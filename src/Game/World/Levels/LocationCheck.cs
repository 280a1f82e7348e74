namespace Tidemark.Game;

/// <summary>Checks that every level has a place where the hero arrives. A level with missions must also be marked as an island, or they never begin.</summary>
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

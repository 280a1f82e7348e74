namespace Tidemark.Game;

/// <summary>Checks each island of the chart: if one could not be seen or finished, all islands after it would stay closed.</summary>
internal sealed class IslandChartCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        if (content.Library.FindSettings<GameSettings>() is not { } settings)
            yield break;
        var islands = content.ValuesOf<IslandMapContainer>("levelName").ToArray();
        var pictures = content.ValuesOf<IslandsMapScreen>("islandMapTemplates").Count();
        for (var i = 0; i < islands.Length; i++)
        {
            var type = settings.GetIslandMapTypeByLevelName(islands[i].Text);
            if (i == 0 && islands[i].Text != GameSaveData.LevelName)
                yield return islands[i].Mistake($"The chart begins with '{GameSaveData.LevelName}'.");
            if (i > 0 && !islands[i].Text.Contains(GameSaveData.DistantIslandMask, StringComparison.Ordinal))
                yield return islands[i].Mistake($"'{islands[i].Text}' would count as home. The name of a far island contains '{GameSaveData.DistantIslandMask}'.");
            if (i > 0 && (type < 0 || (int)type >= pictures))
                yield return islands[i].Mistake($"'islandMapTemplates' of the {nameof(IslandsMapScreen)} lacks a picture for {type}, so this island and all after it stay closed.");
            if (settings.GetMissionsListFor(islands[i].Text) is not { Missions.Count: > 0 })
                yield return islands[i].Mistake($"'{islands[i].Text}' has no missions, so it is never done and all after it stay closed.");
        }
        foreach (var (path, root) in content.Trees.Where(tree => islands.Length > 0 && tree.Root.Name.Contains(GameSaveData.DistantIslandMask, StringComparison.Ordinal)
            && GameStart.IsLevel(tree.Root) && !Array.Exists(islands, island => island.Text == tree.Root.Name)))
            yield return new ContentError(path, 1, 1, $"No ship sails to '{root.Name}' without its line in 'islandMapContainers'.");
        foreach (var missing in TextNames.FindMissing(content, islands.Skip(1).Select(island => (island, IslandNames.GetKey(island.Text)))))
            yield return missing;
    }
}

namespace Tidemark.Game;

/// <summary>Finds missions whose card has no text, and chests that are never dropped.</summary>
internal sealed class MissionCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var listed = content.Names(new MissionNames());
        foreach (var (path, root) in content.Trees.Where(tree => listed.Contains(tree.Root.Name)))
        {
            if (root.GetComponent<Mission>() is not { } mission)
                continue;
            // Dynamic missions get their text from the goods or the land in their names.
            if (mission.DescriptionKey.Length == 0 && !mission.Id.StartsWith(MissionsManager.Dynamic, StringComparison.Ordinal))
                yield return content.MistakeAt(path, nameof(Mission), "The card of this mission is blank without a 'descriptionKey'.");
            if (root.GetComponent<SpawnOfferResourceMissionAction>() is { } chest && !mission.AdditionalHideActions.Contains(chest))
                yield return content.MistakeAt(path, nameof(SpawnOfferResourceMissionAction), "Nothing is dropped unless the mission says 'additionalHideActions: .'");
        }
    }
}

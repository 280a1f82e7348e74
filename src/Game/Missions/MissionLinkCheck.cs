namespace Tidemark.Game;

/// <summary>Checks that each mission finds what it waits for in its level. Otherwise it would never end.</summary>
internal sealed class MissionLinkCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var missions = content.Names(new MissionNames());
        if (missions.Count == 0)
            yield break;
        var known = missions.Concat(content.TextsOf<Mission>("fallbackLinkName")).ToHashSet();
        var links = content.Trees.SelectMany(tree => tree.Root.GetComponentsInChildren<IslandMissionLink>(includeInactive: true).Select(link => (tree.Path, Link: link))).ToArray();
        foreach (var (path, link) in links.Where(one => !known.Contains(one.Link.Id)))
            yield return content.MistakeAt(path, "/" + link.Id, $"There is no mission '{link.Id}' for this link.{Suggestion.For(link.Id, known)}");

        var conditions = content.Trees.Where(tree => tree.Root.GetComponent<Mission>() is not null).ToLookup(tree => tree.Root.Name, tree => tree.Root.GetComponent<MissionCondition>());
        foreach (var mission in content.ValuesOf<MissionsList>("missions"))
        {
            var (path, link) = Array.Find(links, one => one.Link.Id == mission.Text);
            if (conditions[mission.Text].All(condition => CanEnd(condition, link)))
                continue;
            yield return link is null
                ? mission.Mistake($"'{mission.Text}' never ends: its level needs an object of this name with an {nameof(IslandMissionLink)}.")
                : content.MistakeAt(path, "/" + link.Id, $"'{link.Id}' never ends: what it asks for is missing in 'interactableObjects'.");
        }
    }

    private static bool CanEnd(MissionCondition? condition, IslandMissionLink? link) => condition switch
    {
        PurchaseMissionCondition or MultyPurchaseMissionCondition or SetPortalStoneMissionCondition => PurchaseMissionCondition.FindSite(link) is not null,
        SellResourceMissionCondition => link?.GetInteractableComponent<ResourceConverter>() is not null,
        SleepMissionCondition => link is not null,
        _ => true,
    };
}

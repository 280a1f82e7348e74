namespace Tidemark.Game;

/// <summary>The save notes under a site's id what was paid there, so sites on two islands must not share an id.</summary>
internal sealed class SiteIdCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var homes = new Dictionary<string, string>();
        foreach (var island in content.TextsOf<MissionsList>("levelName"))
        {
            var (path, root) = content.Trees.FirstOrDefault(tree => tree.Root.Name == island);
            foreach (var site in root?.GetComponentsInChildren<LimitedResourceReceiverBase>(includeInactive: true) ?? [])
            {
                if (site.GetComponent<EntityId>()?.Id is { Length: > 0 } id && !homes.TryAdd(id, island) && homes[id] != island)
                    yield return At(site.Transform, $"'{id}' is paid on {homes[id]} already. Write another EntityId and product below its /Pad.");
            }

            ContentError At(Transform place, string message)
            {
                while (place.Parent?.Parent is not null)
                    place = place.Parent;
                return content.MistakeAt(path, "/" + place.SceneObject.Name, message);
            }
        }
    }
}

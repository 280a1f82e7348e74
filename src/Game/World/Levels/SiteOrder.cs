namespace Tidemark.Game;

/// <summary>The order in which the missions of a level ask for its building sites. So a check knows which things stand there at the same time.</summary>
internal sealed class SiteOrder
{
    private readonly Dictionary<LimitedResourceReceiverBase, int> _turns = [];

    public SiteOrder(SceneObject level, IReadOnlyList<string> missions)
    {
        var links = level.GetComponentsInChildren<IslandMissionLink>(includeInactive: true).ToLookup(static link => link.Id);
        var sites = level.GetComponentsInChildren<LimitedResourceReceiverBase>(includeInactive: true);
        for (var i = 0; i < missions.Count; i++)
        {
            var linked = links[missions[i]].SelectMany(static link => link.GetInteractableComponents<UnlockableByResource>()).Select(static thing => thing.Receiver);
            // A mission for land needs no link: its id ends with that of the land.
            var land = sites.FindAll(site => missions[i].EndsWith($"-{site.ProductId}", StringComparison.Ordinal));
            foreach (var site in linked.OfType<LimitedResourceReceiverBase>().Concat(land))
                _turns.TryAdd(site, i);
        }
    }

    /// <summary>Whether the thing can already stand in the level while the player still uses the place. A pad, for example, vanishes once it is paid.</summary>
    public bool Meet(Component thing, SceneObject place) =>
        place.GetComponent<LimitedResourceReceiverBase>() is not { } price || FindTurn(thing) < _turns.GetValueOrDefault(price, int.MaxValue);

    /// <summary>The number of the mission that brings the thing; -1 if no mission does.</summary>
    private int FindTurn(Component thing) =>
        thing.GetComponentInParent<UnlockableByResource>(includeInactive: true)?.Receiver is { } site ? _turns.GetValueOrDefault(site, -1) : -1;
}

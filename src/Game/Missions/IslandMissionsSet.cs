namespace Tidemark.Game;

/// <summary>Lists what there is in a level, such as sites, trees and mills.</summary>
public sealed partial class IslandMissionsSet : Singleton<IslandMissionsSet>
{
    [Authored] private List<LimitedResourceReceiverBase> _resourceReceivers = [];
    [Authored] private List<BaseResourceEmitter> _resourceEmitters = [];
    [Authored] private List<StaticResourceEmitter> _staticResourceEmitters = [];        // all of the level, unless content names some
    [Authored] private List<ResourceHole> _holes = [];
    [Authored] private List<ResourceSpawnPoint> _shells = [];
    [Authored] private List<ResourceMine> _mines = [];
    [Authored] private List<SpecialResourceMine> _specialMines = [];
    [Authored] private List<BaseProcessingFactory> _factories = [];
    [Authored] private List<CaveGate> _caves = [];
    [Authored] private List<FishingPlace> _fishingPlaces = [];                          // all of the level, unless content names some
    [Authored] private List<SpecialFishingPlace> _specialFishingPlaces = [];            // all of the level, unless content names some
    [Authored] private List<UpgradeControlHandler> _upgradeControlHandlers = [];        // all of the level, unless content names some
    [Authored] private List<IslandEnemySet> _enemySets = [];                            // all of the level, unless content names some
    [Authored] private List<IslandMissionLink> _missionLinks = [];
    [Authored(Names = typeof(LevelNames))] private string _missionLevelOverride = "";

    public IReadOnlyList<LimitedResourceReceiverBase> Receivers => _resourceReceivers;
    public IReadOnlyList<BaseResourceEmitter> ResourceEmitters => _resourceEmitters;
    public IReadOnlyList<StaticResourceEmitter> StaticResourceEmitters => field ??= Gather(_staticResourceEmitters);
    public IReadOnlyList<ResourceHole> Holes => _holes;
    public IReadOnlyList<ResourceSpawnPoint> Shells => _shells;
    public IReadOnlyList<ResourceMine> Mines => _mines;
    public IReadOnlyList<SpecialResourceMine> SpecialMines => _specialMines;
    public IReadOnlyList<BaseProcessingFactory> Factories => _factories;
    public IReadOnlyList<CaveGate> Caves => _caves;
    public IReadOnlyList<FishingPlace> FishingPlaces => field ??= Gather(_fishingPlaces);
    public IReadOnlyList<SpecialFishingPlace> SpecialFishingPlaces => field ??= Gather(_specialFishingPlaces);
    public IReadOnlyList<UpgradeControlHandler> UpgradeControlHandlers => field ??= Gather(_upgradeControlHandlers);
    public IReadOnlyList<IslandEnemySet> EnemySets => field ??= Gather(_enemySets);

    /// <summary>The level whose missions are played here.</summary>
    public string LevelName => _missionLevelOverride.Length > 0 ? _missionLevelOverride : SceneObject.Scene?.Name ?? "";

    public IslandMissionLink? GetLink(string? id) => string.IsNullOrEmpty(id) ? null : _missionLinks.Find(link => link.Id == id);

    public List<IslandEnemySet> GetEnemySets(string mask) => [.. EnemySets.Where(set => set.EntityId.Id.Contains(mask, StringComparison.Ordinal))];

    public List<LimitedResourceReceiverBase> GetResourceReceiversByName(string productId) => _resourceReceivers.FindAll(receiver => receiver.ProductId == productId);

    public List<LimitedResourceReceiverBase> GetResourceReceiversByMask(string mask) =>
        _resourceReceivers.FindAll(receiver => receiver.ProductId.Contains(mask, StringComparison.Ordinal));

    public List<LimitedResourceReceiverBase> GetResourceReceiversFrom(IReadOnlyList<string> productIds) =>
        productIds.Count == 0 ? [] : _resourceReceivers.FindAll(receiver => productIds.Contains(receiver.ProductId));

    public IEnumerable<LimitedResourceReceiverBase> EnumerateResourceReceivers(string mask) =>
        _resourceReceivers.Where(receiver => receiver.ProductId.Contains(mask, StringComparison.Ordinal));

    /// <summary>A site that fits several masks comes several times.</summary>
    public IEnumerable<LimitedResourceReceiverBase> EnumerateResourceReceivers(string[] masks) =>
        _resourceReceivers.SelectMany(receiver => masks.Where(mask => receiver.ProductId.Contains(mask, StringComparison.Ordinal)).Select(_ => receiver));

    // Hides the sites that come only when an earlier site is paid. The earlier site may be off itself, and cannot hide them then.
    protected override void OnStarted()
    {
        foreach (var site in _resourceReceivers)
        {
            if (site.IsFull)
                continue;
            foreach (var later in GetResourceReceiversFrom(site.LockedProducts))
            {
                if (!later.IsFull)
                    later.SceneObject.SetActive(false);
            }
        }
    }

    private List<T> Gather<T>(List<T> listed) where T : Component => listed.Count > 0 ? listed : World.FindAll<T>(includeInactive: true);
}

namespace Tidemark.Game;

/// <summary>Asks the player to pay one or several of the sites that the mission's <see cref="IslandMissionLink"/> names.</summary>
public sealed class MultyPurchaseMissionCondition : MissionCondition
{
    private const float MetresPerPiece = 1;             // each piece of goods that the hero still lacks for a site counts as this many metres of walking

    // The ids of the mission's sites. At home, for example, the sites are not loaded. There the mission asks the save which of them are paid.
    [Authored(Names = typeof(EntityNames))] private List<string> _productIds = [];

    private Transform? _goal;                           // what the arrow points at

    public List<LimitedResourceReceiverBase> ResourceReceivers { get; private set; } = [];
    public bool HasRecievers => ResourceReceivers.Count > 0;

    /// <summary>If the player has to pay several sites, the card counts these, and not the goods for one of them.</summary>
    public override LimitedResourceReceiverBase? WantedSite =>
        TargetValue > 1 ? null : NextSite ?? Nearest.Of(ResourceReceivers, IsOpen);

    public override LimitedResourceReceiverBase? NextSite => ResourceReceivers.Find(site => site.CameraTarget == _goal);

    public override bool Counts(LimitedResourceReceiverBase site) => ResourceReceivers.Contains(site);

    public override int Experience => ResourceReceivers.Sum(GetExperience);

    public override int GetPrice(ResourceType type) => GetHighestPrice(ResourceReceivers, type);

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (_goal = Follow(FindSite)) ?? defaultTarget;

    protected override void OnInitialize()
    {
        if (Link is not { } link)
        {
            if (_productIds.Count > 0)
                CurrentValue = _productIds.Count(Save.IsProductPurchased);
            return;
        }
        ResourceReceivers = link.GetInteractableComponents<LimitedResourceReceiverBase>();
        if (!HasRecievers)
            ResourceReceivers = [.. link.GetInteractableComponents<UnlockableByResource>().Select(building => building.Receiver).OfType<LimitedResourceReceiverBase>()];
        foreach (var site in ResourceReceivers)
        {
            site.Full += OnResourceReceiverFull;
            if (link.LockInteractableObjects)
                site.IsLockedByTutorial = true;
        }
        if (ResourceReceivers.Exists(site => site.IsFull))
            OnResourceReceiverFull();
    }

    protected override void OnDeInitialize()
    {
        foreach (var site in ResourceReceivers)
        {
            site.Full -= OnResourceReceiverFull;
            site.IsLockedByTutorial = false;
        }
        ResourceReceivers = [];
    }

    // The arrow leads to no site whose blueprint the player still lacks.
    private static bool IsOpen(LimitedResourceReceiverBase site) => site is { IsFull: false, LockedByBlueprint: false };

    // The player may pay the sites in any order: the best site is near on foot, and he carries what it costs.
    private Transform? FindSite(Transform? present) =>
        Nearest.OnFoot(ResourceReceivers.Where(IsOpen).Select(static site => (site.CameraTarget, MetresPerPiece * CountMissingGoods(site))), present)
            ?? FindFossils(present);

    /// <summary>Where the player finds another fossil for the monuments. Null if he already has all the fossils for one of them.</summary>
    private Transform? FindFossils(Transform? present)
    {
        var monuments = ResourceReceivers.FindAll(static site => site is { IsFull: false, LockedByBlueprint: true });
        var known = GameSettings.Instance.MonumentBlueprintDescriptions;
        if (monuments.Count == 0 || monuments.Exists(site => known.FirstOrDefault(plan => plan.BlueprintId == site.ProductId)?.IsEnoughParts(out _) != false))
            return null;
        return monuments.Select(static site => Nearest.LeftFossil(site.ProductId)).FirstOrDefault(static fossil => fossil is not null)
            ?? DigHoleMissionLogic.FindNext(null, present);
    }

    private static int CountMissingGoods(LimitedResourceReceiverBase site) =>
        site.ResourceSets.Sum(part => Math.Max(site.GetLeftAmount(part.Type) - GameSaveData.Current.Backpack.GetResource(part.Type), 0));

    private void OnResourceReceiverFull()
    {
        CurrentValue = ResourceReceivers.Count(site => site.IsFull);
        if (CurrentValue < TargetValue)
            UpdateHintArrow();
    }
}

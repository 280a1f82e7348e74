namespace Tidemark.Game;

/// <summary>Asks the player to pay one of the stands on which furniture is sold.</summary>
public sealed class PurchaseHomeStorePlaceMissionCondition : WatchingMissionCondition
{
    private const string Suffix = "Purchase";                   // the id of a stand in the save is the name of its product with this suffix

    [Authored(IsMain = true, Names = typeof(EntityNames))] private List<string> _productIds = [];

    /// <summary>The site of the stand; null on the island.</summary>
    public override LimitedResourceReceiverBase? WantedSite => PurchaseMissionCondition.FindSite(Link);

    /// <summary>The price of the first stand. The card also shows it on the island, where the player gets the goods.</summary>
    public override IReadOnlyList<GameSettings.ResourceSet> WantedGoods => field ??=
        _productIds is [var place, ..] ? GameSettings.Instance.GetProductPrice(place.Replace(Suffix, "", StringComparison.Ordinal)) : [];

    protected override bool IsDone => _productIds.Count == 0 || _productIds.Exists(Save.IsProductPurchased);

    public override int GetPrice(ResourceType type)
    {
        foreach (var part in WantedGoods)
        {
            if (part.Type == type)
                return part.Count - Save.GetResource(_productIds[0], type);
        }
        return 0;
    }

    /// <summary>The goods do not grow at home, so a player who comes with empty hands is led out again.</summary>
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        HomeRoomSet.Instance is { } home ? Follow(_ => BringsSome() ? defaultTarget : home.HomeExitPose) : defaultTarget;

    public void PerformCondition() => CurrentValue = 1;

    private bool BringsSome()
    {
        var isMissing = false;
        foreach (var part in WantedGoods)
        {
            if (GetPrice(part.Type) <= 0)
                continue;
            if (Save.GetResource(ResourceStorage.PlayerStorageName, part.Type) > 0)
                return true;
            isMissing = true;
        }
        return !isMissing;
    }
}

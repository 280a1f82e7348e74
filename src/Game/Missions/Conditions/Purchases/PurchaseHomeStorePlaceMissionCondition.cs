namespace Tidemark.Game;

/// <summary>Asks for one of the places where furniture is sold.</summary>
public sealed class PurchaseHomeStorePlaceMissionCondition : WatchingMissionCondition
{
    private const string Suffix = "Purchase";                   // the name of a payment is that of its product, with this behind

    [Authored(IsMain = true, Names = typeof(EntityNames))] private List<string> _productIds = [];

    /// <summary>The price of the first, which stands at home: the card names it on the island too, where the goods are.</summary>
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

    public void PerformCondition() => CurrentValue = 1;
}

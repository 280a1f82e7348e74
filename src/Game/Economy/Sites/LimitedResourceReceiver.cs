namespace Tidemark.Game;

/// <summary>A building site or a piece of land, which is bought once, or a field, which is paid again after each harvest.</summary>
public sealed class LimitedResourceReceiver : LimitedResourceReceiverBase
{
    /// <summary>A part of the product id of every fruit tree that can be bought.</summary>
    public const string FruitTreeMask = "FruitTree";

    [Authored] private bool _purchasedOnFirstEnable;

    public override IReadOnlyList<string> LockedProducts => field ??= GameSettings.Instance.GetProductLockedProducts(ProductId);
    public override IReadOnlyList<string> ParentProducts => field ??= GameSettings.Instance.GetProductParentProducts(ProductId);

    public override bool IsFull
    {
        get
        {
            if (_purchasedOnFirstEnable && !Save.HasProductSpecialPurchaseTransaction(Id))
            {
                Save.AddProductSpecialPurchaseTransaction(Id);
                MarkPurchased();
                return true;
            }
            if (Save.IsProductPurchased(Id) || ResourceStorage.GetResourcesTotal() >= ResourcesRequired)
                return true;
            if (!ProductId.Contains(FruitTreeMask, StringComparison.Ordinal) || !Save.PrepurchasedTrees)
                return false;
            MarkPurchased();
            return true;
        }
    }

    protected override bool IsSettled => Save.IsProductPurchased(Id);

    public override void MarkPurchased() => Save.PurchaseProduct(Id);

    protected override void Settle() => MarkPurchased();
    protected override List<GameSettings.ResourceSet> GetPrice() => GameSettings.Instance.GetProductPrice(ProductId);
    protected override bool GetBlueprintRequirement() => GameSettings.Instance.GetProductBlueprintRequirement(ProductId);
}

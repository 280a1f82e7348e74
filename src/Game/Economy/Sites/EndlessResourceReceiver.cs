namespace Tidemark.Game;

/// <summary>A site that is bought again and again. After each purchase it stays closed until <see cref="ResetState"/>.</summary>
public sealed class EndlessResourceReceiver : LimitedResourceReceiverBase
{
    private bool _isSettled;

    public override bool IsFull => ResourceStorage.GetResourcesTotal() >= ResourcesRequired;

    protected override bool IsSettled => _isSettled;

    public override void MarkPurchased() => Save.PurchaseEndlessProduct(Id);

    /// <summary>Empties the site and asks for the next price.</summary>
    public void ResetState()
    {
        _isSettled = false;
        ResourceStorage.ClearStorage();
        ForgetPrice();
        if (IsActiveAndEnabled)
            Initialize();
    }

    public override void Unpurchase()
    {
        _isSettled = false;
        base.Unpurchase();
    }

    protected override void Settle() => _isSettled = true;
    protected override List<GameSettings.ResourceSet> GetPrice() => GameSettings.Instance.GetEndlessProductPrice(ProductId, Save.GetEndlessProductPurchasesCount(Id));
    protected override bool GetBlueprintRequirement() => GameSettings.Instance.GetEndlessProductBlueprintRequirement(ProductId);
}

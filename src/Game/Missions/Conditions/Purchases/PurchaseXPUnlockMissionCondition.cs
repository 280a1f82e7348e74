namespace Tidemark.Game;

/// <summary>Asks the player to pay a level stone. Until then the experience of the island is held back.</summary>
public sealed class PurchaseXPUnlockMissionCondition : PurchaseMissionCondition
{
    [Authored(IsMain = true, Names = typeof(ProductNames))] private string _productId = "";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        if (!WasPerformed)
            Save.LockXPProduct = _productId;
    }

    protected override void OnResourceReceiverFull()
    {
        base.OnResourceReceiverFull();
        Save.LockXPProduct = null;
    }
}

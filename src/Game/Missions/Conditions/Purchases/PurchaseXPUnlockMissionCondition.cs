namespace Tidemark.Game;

/// <summary>Asks for a level stone. Until it is paid, the experience of the island is held back.</summary>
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

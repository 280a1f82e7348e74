namespace Tidemark.Game;

/// <summary>Asks the player to pay a level stone. Experience that he earns before that is kept, and counts once the stone is paid.</summary>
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

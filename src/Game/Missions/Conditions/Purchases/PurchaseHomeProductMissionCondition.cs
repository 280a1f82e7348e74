namespace Tidemark.Game;

/// <summary>Asks the player to buy a certain piece of furniture, or any.</summary>
public sealed class PurchaseHomeProductMissionCondition : MissionCondition
{
    [Authored(IsMain = true, Names = typeof(FurnitureNames))] private string _productId = "";


    /// <summary>The piece that the mission asks for; empty if any will do.</summary>
    public string ProductId => _productId;

    public override bool NeedsSweptRoom => true;
    public override int? WantedCoins => GameSettings.Instance.GetHomePartEconomyDescriptor(_productId)?.Price;

    public override int Experience => WasPerformed ? 0 : GameSettings.Instance.HomeProductXP;

    public void PerformCondition() => CurrentValue = 1;

    protected override void OnInitialize()
    {
        // A piece that the game no longer has counts as bought.
        if (_productId.Length > 0 && (Save.WasHomeProductPurchased(_productId) || GameSettings.Instance.GetHomePartContentDescriptor(_productId) is null))
            PerformCondition();
        Save.HomeProductWasPurchased += OnHomeProductWasPurchased;
        Save.HomeProductMissionActive = true;
    }

    protected override void OnDeInitialize()
    {
        Save.HomeProductWasPurchased -= OnHomeProductWasPurchased;
        Save.HomeProductMissionActive = false;
    }

    private void OnHomeProductWasPurchased(string id)
    {
        if (_productId.Length == 0 || id == _productId)
            PerformCondition();
    }
}

namespace Tidemark.Game;

/// <summary>Asks the player to buy anything in the daily shop. Earlier purchases count, as the shelf may be empty now.</summary>
public sealed class PurchaseAnyEquipmentMissionCondition : DeedMissionCondition
{
    protected override string Deed => GameSaveData.EquipmentPurchase;
}

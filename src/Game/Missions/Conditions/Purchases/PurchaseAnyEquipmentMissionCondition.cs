namespace Tidemark.Game;

/// <summary>Asks the player to buy anything in the daily shop. Earlier purchases count, so a player who has emptied the shelf need not wait for another day.</summary>
public sealed class PurchaseAnyEquipmentMissionCondition : DeedMissionCondition
{
    protected override string Deed => GameSaveData.EquipmentPurchase;
}

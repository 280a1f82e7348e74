namespace Tidemark.Game;

/// <summary>Asks for anything from the daily shop. Earlier purchases count: a player who has emptied the shelf must not wait for another day.</summary>
public sealed class PurchaseAnyEquipmentMissionCondition : DeedMissionCondition
{
    protected override string Deed => GameSaveData.EquipmentPurchase;
}

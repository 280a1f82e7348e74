namespace Tidemark.Game;

/// <summary>Asks for anything from the daily shop. Whoever has emptied its shelf before must not wait for another day.</summary>
public sealed class PurchaseAnyEquipmentMissionCondition : DeedMissionCondition
{
    protected override string Deed => GameSaveData.EquipmentPurchase;
}

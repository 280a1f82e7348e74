namespace Tidemark.Game;

/// <summary>One piece of equipment, which drops to the ground. Not for backpacks and pets: they cannot lie on the ground, so the player would get nothing.</summary>
public sealed class ItemReward(EquipmentItem? item) : IReward
{
    public Sprite? Sprite => item is null ? null : GameSettings.Instance.GetInventoryItemSprite(item.ID);
    public string Text => "1";
    public int Amount => 1;

    public void Give(Transform rewardSource, string rewardPlacement)
    {
        if (item is null)
            return;
        if (GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID) is not { } known)
            Log.Error($"There is no item '{item.ID}', so '{rewardPlacement}' cannot give it.");
        else if (known.Type is >= EquipmentItemType.Helmet and <= EquipmentItemType.Artifact)
            InventoryResource.Create(item.ID, rewardSource.Position, rewardPlacement, ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste);
    }
}

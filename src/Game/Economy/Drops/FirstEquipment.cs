using System.Numerics;

namespace Tidemark.Game;

/// <summary>The first hole that a player ever digs holds a piece of equipment.</summary>
internal static class FirstEquipment
{
    public static List<IBaseResource>? TryDrop(Vector3 position, string placement)
    {
        var save = GameSaveData.Current;
        if (save.IsFirstEquippedItemWasSpawned)
            return null;
        save.IsFirstEquippedItemWasSpawned = true;
        return [InventoryResource.Create(GameSettings.Instance.FirstInventoryItemToSpawn, position, placement, ResourceBehaviourType.Owed)];
    }
}

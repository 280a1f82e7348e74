using System.Numerics;

namespace Tidemark.Game;

/// <summary>Knows the foes of a cave, and keeps there what the hero has lost.</summary>
public sealed class CaveEnemySet : Singleton<CaveEnemySet>
{
    /// <summary>Caves that are built anew each time add theirs.</summary>
    [field: Authored(IsMain = true)] public List<AIEnemy> Enemies { get; private set; } = [];

    /// <summary>The way out is closed until he falls.</summary>
    public bool IsBossAlive => Enemies.Exists(enemy => enemy.IsBoss && !(State.GetEntityHealthCondition(enemy.EntityId.Id, out var health) && health <= 0));

    private IslandCaveStateContainer State => GameSaveData.Current.GetIslandCaveStateContainer(SceneObject.Scene?.Name ?? "");

    /// <summary>Remembers how badly they are hurt, for a hero who comes back.</summary>
    public void StoreHealthCondition()
    {
        foreach (var enemy in Enemies)
            enemy.StoreHealthCondition();
        State.UpdateStoreTime();
    }

    public void RestoreHealthCondition()
    {
        foreach (var enemy in Enemies)
            enemy.RestoreHealthCondition();
    }

    public void ClearHealthCondition()
    {
        foreach (var enemy in Enemies)
            enemy.ClearHealthCondition();
    }

    /// <summary>A share of what he carried stays where he fell. Only the last time counts.</summary>
    public void DropPlayerResources(ResourceStorage storage, string placement)
    {
        var settings = GameSettings.Instance;
        var dropped = State.DroppedResources;
        dropped.Clear();
        foreach (var type in storage.GetResourceTypes())
        {
            var amount = (int)(storage.GetResource(type) * settings.ResourceTypesToDropWithDeathValue);
            if (amount < 1 || !settings.ResourceTypesToDropWithDeath.Contains(type))
                continue;
            Resource.CreateSet(type, storage.Transform.Position, amount, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontCollect, placement);
            storage.RemoveResource(type, amount, "");
            dropped.AddResource(type, amount, placement);
        }
        State.DroppedResourcesPoint = storage.Transform.Position;
        FeedbacksLibrary.Instance?.ChestOpened.Play();
    }

    /// <summary>Lays out again what still lies there: his own things, and what a boss has left.</summary>
    public void RestorePlayerResources(string placement)
    {
        var state = State;
        foreach (var type in state.DroppedResources.GetResourceTypes())
            Lay(state.DroppedResources, type, state.DroppedResources.GetResource(type), state.DroppedResourcesPoint, placement);
        foreach (var type in state.Treasure.GetResourceTypes())
            LayTreasure(type, state.Treasure.GetResource(type), state.TreasurePoint, placement);
    }

    /// <summary>From now on it is the hero's, even if he comes back for it only on another day.</summary>
    public void KeepTreasure(ResourceType type, int amount, Vector3 place, string placement)
    {
        State.Treasure.AddResource(type, amount, placement);
        State.TreasurePoint = place;
    }

    /// <summary>Lets a part of the treasure jump out.</summary>
    public void LayTreasure(ResourceType type, int amount, Vector3 place, string placement) => Lay(State.Treasure, type, amount, place, placement);

    /// <summary>Lets goods jump out that are kept until he takes them.</summary>
    private static void Lay(ResourceStorageContainer kept, ResourceType type, int amount, Vector3 place, string placement)
    {
        foreach (var pickup in Resource.CreateSet(type, place, amount, ResourceBehaviourType.DontDestroy, placement))
        {
            if (pickup is Resource goods)
                goods.Collected += () => kept.RemoveResource(goods.Type, goods.Amount, placement);
        }
    }
}

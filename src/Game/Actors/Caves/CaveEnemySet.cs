namespace Tidemark.Game;

/// <summary>Knows the enemies of a cave, and what the hero has lost there.</summary>
public sealed class CaveEnemySet : Singleton<CaveEnemySet>
{
    /// <summary>Caves that are built anew on each visit add their enemies here.</summary>
    [field: Authored(IsMain = true)] public List<AIEnemy> Enemies { get; private set; } = [];

    public bool IsBossAlive => Enemies.Exists(enemy => enemy.IsBoss && !(State.GetEntityHealthCondition(enemy.EntityId.Id, out var health) && health <= 0));

    /// <summary>Whether the boss has fallen. False in a cave without a boss.</summary>
    public bool IsBossBeaten => !IsBossAlive && Enemies.Exists(enemy => enemy.IsBoss);

    /// <summary>How many enemies have fallen. Once the boss has fallen, all count as fallen: the cave is won.</summary>
    public (int Fallen, int All) Count
    {
        get
        {
            var fallen = 0;
            foreach (var enemy in Enemies)
            {
                if (enemy.IsAlive)
                    continue;
                if (enemy.IsBoss)
                    return (Enemies.Count, Enemies.Count);
                fallen++;
            }
            return (fallen, Enemies.Count);
        }
    }

    private IslandCaveStateContainer State => GameSaveData.Current.GetIslandCaveStateContainer(SceneObject.Scene?.Name ?? "");

    /// <summary>Notes the health of all enemies, and the time, as their wounds heal while the hero is away.</summary>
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

    /// <summary>Leaves a share of the hero's goods where he fell. What still lay in the cave from an earlier fall is lost.</summary>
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

    /// <summary>Lays out again what the hero has lost in this cave.</summary>
    public void RestorePlayerResources(string placement)
    {
        var (lost, place) = (State.DroppedResources, State.DroppedResourcesPoint);
        foreach (var type in lost.GetResourceTypes())
        {
            foreach (var pickup in Resource.CreateSet(type, place, lost.GetResource(type), ResourceBehaviourType.DontDestroy, placement))
            {
                if (pickup is Resource goods)
                    goods.Taken += amount => lost.RemoveResource(goods.Type, amount, placement);
            }
        }
    }
}

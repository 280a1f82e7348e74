namespace Tidemark.Game;

// What the game remembers of enemies while the player is elsewhere.
public sealed partial class AIEnemy
{
    public IslandCaveStateContainer IslandCaveStateContainer => field ??= GameSaveData.Current.GetIslandCaveStateContainer(SceneObject.Scene?.Name ?? "");

    private bool KeepsHealth => GameSettings.Instance.RespawnEnemyTime <= 0 || _isBoss;
    private bool StaysDead => _isBoss || KeepsHealth && GameSettings.Instance.StoreEnemyStateWithoutDeath;

    public void StoreHealthCondition()
    {
        if (KeepsHealth)
            IslandCaveStateContainer.SetEntityHealthCondition(EntityId.Id, SceneObject.IsActive ? Health?.Value ?? 0 : 0);
    }

    public void RestoreHealthCondition()
    {
        if (!KeepsHealth || !IslandCaveStateContainer.GetEntityHealthCondition(EntityId.Id, out var health))
            return;
        if (health > 0)
        {
            var restore = _descriptor?.GetHealthRestore() ?? 0;
            Health?.SetParameters(Health.InitialValue, restore, health + restore * IslandCaveStateContainer.GetLastStoreTimeDelta());
            return;
        }
        SceneObject.SetActive(false);
        Triggered = true;
    }

    public void ClearHealthCondition() => IslandCaveStateContainer.ClearEntityHealthCondition(EntityId.Id);
}

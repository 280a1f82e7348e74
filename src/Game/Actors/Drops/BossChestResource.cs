namespace Tidemark.Game;

/// <summary>Keeps the chest of a boss locked until he has fallen.</summary>
public sealed class BossChestResource : Component
{
    [Authored] private OfferResource _offerResource = null!;
    [Authored] private SceneObject? _lockCanvas;
    [Authored] private Vfx? _vfx;
    [Authored] private IslandEnemySet? _enemySet;           // has nobody but the boss in it; null in a cave

    private GameSaveData? _save;

    public bool IsBossBeaten => _enemySet?.EnemySetContainer.AllEnemiesAreKilled ?? CaveEnemySet.Instance is { IsBossAlive: false };

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.BossKilled += OnBossKilled;
        _vfx?.Stop();
    }

    protected override void OnStarted() => StartRoutine(FindOpenRoutine());

    protected override void OnDisabled() => _save?.BossKilled -= OnBossKilled;

    // The boss may have fallen on an earlier visit.
    private IEnumerator<Wait> FindOpenRoutine()
    {
        yield return Location.WaitForSpawnPlayer;
        if (IsBossBeaten)
            Unlock();
    }

    private void OnBossKilled() => this.Delayed(Unlock, BossFall.TreasureTime);

    private void Unlock()
    {
        _offerResource.SetReadyToCollect();
        _lockCanvas?.SetActive(false);
        _vfx?.Play();
    }
}

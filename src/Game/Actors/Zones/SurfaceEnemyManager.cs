namespace Tidemark.Game;

/// <summary>Lets enemies roam the zones of an island, once the hero can fight.</summary>
public sealed class SurfaceEnemyManager : IslandDropManager<SurfaceEnemySet>
{
    private IUpgradeDescriptor _upgradeDescriptor = null!;

    public override bool Locked => _upgradeDescriptor.CurrentLevel == 0;

    protected override IslandZoneUpdateContainer GetZoneUpdateContainer() => GameSaveData.Current.SurfaceEnemyUpdate;
    protected override float GetRespawnTime() => GameSettings.Instance.SurfaceEnemyRespawnTime;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _upgradeDescriptor = GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.PlayerAttackPower);
        if (Locked)
            _upgradeDescriptor.UpgradeApplied += OnUpgradeApplied;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _upgradeDescriptor.UpgradeApplied -= OnUpgradeApplied;
    }

    private void OnUpgradeApplied()
    {
        _upgradeDescriptor.UpgradeApplied -= OnUpgradeApplied;
        UpdateElements(true);
    }
}

namespace Tidemark.Game;

/// <summary>The value of an upgrade at its present level.</summary>
internal sealed class UpgradeValueContainer(UpgradeType upgrade) : BaseValueContainer
{
    private IUpgradeDescriptor? _upgradeDescriptor;

    public override void Initialize()
    {
        _upgradeDescriptor?.UpgradeApplied -= Update;
        _upgradeDescriptor = GameSettings.Instance.GetUpgradeDescriptor(upgrade);
        _upgradeDescriptor.UpgradeApplied += Update;
        Update();
    }

    private void Update() => Value = _upgradeDescriptor!.GetCurrentLevelValue();
}

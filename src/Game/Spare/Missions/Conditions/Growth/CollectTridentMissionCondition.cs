namespace Tidemark.Game;

/// <summary>Asks for the trident.</summary>
public sealed class CollectTridentMissionCondition : MissionCondition
{
    private IUpgradeDescriptor? _upgradeDescriptor;

    protected override void OnInitialize()
    {
        TargetValue = 1;
        _upgradeDescriptor = GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.TridentTool);
        _upgradeDescriptor.UpgradeApplied += Count;
        Count();
    }

    protected override void OnDeInitialize()
    {
        _upgradeDescriptor?.UpgradeApplied -= Count;
        _upgradeDescriptor = null;
    }

    private void Count()
    {
        CurrentValue = _upgradeDescriptor!.CurrentLevel;
        if (WasPerformed)
            Save.TutorialUpgradeType = UpgradeType.None;
    }
}

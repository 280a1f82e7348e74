namespace Tidemark.Game;

/// <summary>Asks the player to improve a gem mine.</summary>
public sealed class DiamondMinesLevelMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private List<ResourceType> _diamondTypes = [.. GemMineLevels.AllGems];

    private int _currentTotal;

    public int CurrentUpgrades => GemMineLevels.GetTotal(Save, _diamondTypes);
    public int TotalUpgrades => GemMineLevels.GetHighest(_diamondTypes);

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        IslandMissionsSet.Instance is null ? null : FindDoor<GemsMineUpgradeScreenTrigger>(GetCameraFocusByName("SettlementLibrary")) ?? defaultTarget;

    protected override void OnInitialize()
    {
        if (WasPerformed)
            return;
        GemMineLevels.Join(Save, _diamondTypes, OnLevelChanged);
        _currentTotal = CurrentUpgrades;
        if (_currentTotal >= TotalUpgrades)
            CurrentValue = 1;
    }

    protected override void OnDeInitialize() => GemMineLevels.Leave(Save, _diamondTypes, OnLevelChanged);

    private void OnLevelChanged(int level)
    {
        if (CurrentUpgrades > _currentTotal)
            CurrentValue = 1;
    }
}

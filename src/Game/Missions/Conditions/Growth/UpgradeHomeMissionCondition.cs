namespace Tidemark.Game;

/// <summary>Asks for a level of the home. The ids of such missions contain <see cref="UpgradeHomeMissionMask"/>.</summary>
public sealed class UpgradeHomeMissionCondition : MissionCondition
{
    public const string UpgradeHomeMissionMask = "UpgradeHome";

    [Authored(IsMain = true)] private int _upgradeToLevel;

    private GameSaveData? _save;

    public override int DescriptionTargetValue => _upgradeToLevel;
    public override float BegunShare => (float)Save.HomeXp / Math.Max(1, GameSettings.Instance.GetHomeXPForLevel(_upgradeToLevel));

    public override Transform? GetCameraFocus(Transform? defaultTarget) => GetCameraFocusByName("Home") ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.HomeXPUpdated += OnHomeXPUpdated;
        OnHomeXPUpdated(_save.HomeXp);
    }

    protected override void OnDeInitialize()
    {
        _save?.HomeXPUpdated -= OnHomeXPUpdated;
        _save = null;
    }

    private void OnHomeXPUpdated(int xp)
    {
        if (_save!.HomeXPLevel >= _upgradeToLevel)
            CurrentValue = 1;
    }
}

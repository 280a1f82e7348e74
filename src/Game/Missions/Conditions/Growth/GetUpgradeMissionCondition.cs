namespace Tidemark.Game;

/// <summary>Asks the player to improve something, such as a tool, up to a level.</summary>
public sealed class GetUpgradeMissionCondition : MissionCondition
{
    private const string HouseNameMask = "House";

    [Authored(IsMain = true)] private UpgradeType _upgradeType;
    [Authored] private bool _forceHouseCameraFocus;         // the arrow leads to the house that sells the upgrade, even if it is also sold elsewhere
    [Authored] private string _customHouseName = "";        // the site of the house that sells the upgrade; the workshop if this is empty

    private IUpgradeDescriptor? _upgradeDescriptor;

    public UpgradeType UpgradeType => _upgradeType;

    public override int? WantedCoins => GameSettings.Instance.GetUpgradeDescriptor(_upgradeType) is var upgrade && upgrade.CurrentLevel < TargetValue ? upgrade.GetNextLevelPrice() : null;

    public override int Experience
    {
        get
        {
            var sum = 0;
            for (var level = CurrentValue + 1; level <= TargetValue; level++)
                sum += GameSettings.Instance.GetXPForToolLevel(level);
            return sum;
        }
    }

    private bool IsBoughtOnTheSpot => !_forceHouseCameraFocus && GameSettings.Instance is { NewFactoryUpgradeMode: true, FactoryAsTargetForUpgradeMission: true } settings
        && settings.UpgradeFactoryTypes.Contains(_upgradeType) && IslandMissionsSet.Instance is not null && Location.WasPlayerSpawned;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (IsBoughtOnTheSpot ? GetUpgradeControlHandler(_upgradeType)?.Anchor
            : FindDoor<UpgradeScreenTrigger>(_customHouseName.Length > 0 ? GetCameraFocusByName(_customHouseName)
            : GetCameraFocusByName(HouseNameMask) ?? GetCameraFocusByMask(HouseNameMask))) ?? defaultTarget;

    /// <summary>The nearest place beside a building where the player can buy this upgrade.</summary>
    public static UpgradeControlHandler? GetUpgradeControlHandler(UpgradeType type) => Nearest.Of(
        IslandMissionsSet.Instance?.UpgradeControlHandlers, place => place.UpgradeType == type && place.SceneObject.IsActiveInHierarchy);

    protected override void OnInitialize()
    {
        _upgradeDescriptor = GameSettings.Instance.GetUpgradeDescriptor(_upgradeType);
        _upgradeDescriptor.UpgradeApplied += Count;
        Save.TutorialUpgradeType = _upgradeType;
        Count();
    }

    protected override void OnDeInitialize()
    {
        _upgradeDescriptor?.UpgradeApplied -= Count;
        _upgradeDescriptor = null;
        if (Save.TutorialUpgradeType == _upgradeType)
            Save.TutorialUpgradeType = UpgradeType.None;
    }

    private void Count()
    {
        CurrentValue = _upgradeDescriptor!.CurrentLevel;
        if (WasPerformed)
            Save.TutorialUpgradeType = UpgradeType.None;
    }
}

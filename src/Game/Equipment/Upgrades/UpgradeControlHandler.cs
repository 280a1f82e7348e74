namespace Tidemark.Game;

/// <summary>A place beside a building where the building itself is improved.</summary>
public sealed class UpgradeControlHandler : HoveringOffer
{
    [Authored] private Transform? _anchor;
    [Authored] private UpgradeType _upgradeType = UpgradeType.None;
    [Authored] private bool _forceUse;                      // offers the upgrade even if the settings do not list it

    public UpgradeType UpgradeType => _upgradeType;
    public Transform Anchor => _anchor ?? Transform;

    /// <summary>Whether the building can be improved here.</summary>
    public bool IsAvailable => _upgradeType != UpgradeType.None && GameSaveData.Current.GetLevel(_upgradeType) > 0
        && (_forceUse || GameSettings.Instance is { NewFactoryUpgradeMode: true } settings && settings.UpgradeFactoryTypes.Contains(_upgradeType));

    protected override bool IsOffered => IsAvailable;

    // The popup has a close button, so it may stay open when this place is switched off.
    protected override bool KeepsPopup => true;

    protected override HoveringOfferButton CreateButton() => UpgradeControlButton.Create(Anchor);
    protected override HoveringPopup CreatePopup() => UpgradePopup.Create(_upgradeType);
}

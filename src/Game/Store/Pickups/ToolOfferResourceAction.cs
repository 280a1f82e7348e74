namespace Tidemark.Game;

/// <summary>Offers a golden tool for a while. The chest shows which one.</summary>
public sealed class ToolOfferResourceAction : BaseOfferResourceAction
{
    [Authored] private List<ViewContainer> _viewContainers = [];

    private UpgradeType _upgradeType = UpgradeType.None;

    public override void Initialize(UpgradeType upgradeType)
    {
        _upgradeType = upgradeType;
        foreach (var view in _viewContainers)
            view.Switch(upgradeType);
    }

    public override void OnCollected() => OfferScreenConroller.Instance?.ShowOfferScreen(_upgradeType);

    public sealed class ViewContainer
    {
        [Authored] private UpgradeType _type;
        [Authored] private SceneObject _object = null!;

        public void Switch(UpgradeType type) => _object.SetActive(type == _type);
    }
}

namespace Tidemark.Game;

/// <summary>Offers a golden tool for a while. The chest shows which one.</summary>
public sealed class ToolOfferResourceAction : BaseOfferResourceAction
{
    [Authored] private List<ViewContainer> _viewContainers = [];

    private UpgradeType _upgradeType = UpgradeType.None;

    public override void Initialize(UpgradeType upgradeType)
    {
        _upgradeType = upgradeType;
        Show(upgradeType);
    }

    // The chest goes under cover of the screen: who refuses the tool would take it for one that was empty.
    public override void OnCollected()
    {
        OfferScreenConroller.Instance?.ShowOfferScreen(_upgradeType);
        Show(UpgradeType.None);
    }

    private void Show(UpgradeType tool)
    {
        foreach (var view in _viewContainers)
            view.Switch(tool);
        GetComponent<OfferResource>()!.MeshRoot.SceneObject.SetActive(tool != UpgradeType.None);
    }

    public sealed class ViewContainer
    {
        [Authored] private UpgradeType _type;
        [Authored] private SceneObject _object = null!;

        public void Switch(UpgradeType type) => _object.SetActive(type == _type);
    }
}

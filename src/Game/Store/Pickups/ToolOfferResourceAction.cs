namespace Tidemark.Game;

/// <summary>Offers a golden tool for a while.</summary>
public sealed class ToolOfferResourceAction : BaseOfferResourceAction
{
    [Authored] private List<ViewContainer> _viewContainers = [];

    private UpgradeType _upgradeType = UpgradeType.None;
    private bool? _isTaken;

    public override bool? IsTaken => _isTaken;

    public override void Initialize(UpgradeType upgradeType)
    {
        _upgradeType = upgradeType;
        NewOffer.Note(nameof(ToolOfferResourceAction));
        Show(upgradeType);
    }

    public override void OnCollected()
    {
        _isTaken = null;
        if (OfferScreenConroller.Instance is { } offers)
            offers.ShowOfferScreen(_upgradeType, Answer);
        else
            Answer(isTaken: false);
    }

    private void Answer(bool isTaken)
    {
        _isTaken = isTaken;
        if (isTaken)
            Show(UpgradeType.None);
    }

    private void Show(UpgradeType tool)
    {
        foreach (var view in _viewContainers)
            view.Switch(tool);
    }

    public sealed class ViewContainer
    {
        [Authored] private UpgradeType _type;
        [Authored] private SceneObject _object = null!;

        public void Switch(UpgradeType type) => _object.SetActive(type == _type);
    }
}

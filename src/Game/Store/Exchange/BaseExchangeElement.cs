namespace Tidemark.Game;

/// <summary>One row of an exchange: an amount of one kind of goods buys a single piece of another kind.</summary>
public abstract class BaseExchangeElement : Component
{
    [Authored] private Image _icon = null!;
    [Authored] private ResourceButtonModule _resourceButton = null!;
    [Authored] private ResourceButtonView _buttonView = null!;

    private ResourceType _resourceTypeFrom;
    private ResourceType _resourceTypeTo;
    private string _placement = "";

    protected void Initialize(ResourceType from, ResourceType to, int price, string placement)
    {
        (_resourceTypeFrom, _resourceTypeTo, _placement) = (from, to, placement);
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(to);
        _resourceButton.Reserve = Needs.Of(from).Kept;
        _resourceButton.Initialize(from, price, placement);
    }

    protected override void OnCreated()
    {
        _resourceButton.PriceUpdated += ShowWhetherPayable;
        _resourceButton.SuccessPurchase += HandOver;
        _resourceButton.NotEnough += _ => Refuse();
    }

    private void ShowWhetherPayable(bool canPay)
    {
        if (canPay)
            _buttonView.SetActive();
        else
            _buttonView.SetNotAvailable();
    }

    private void HandOver()
    {
        FeedbacksLibrary.Instance?.PlaySpendResource(_resourceTypeFrom);
        // The piece goes into the backpack even if there is no room, because the player has already paid for it.
        GameSaveData.Current.AddResource(ResourceStorage.PlayerStorageName, _resourceTypeTo, 1, _placement, force: true);
    }

    private static void Refuse()
    {
        NotEnough.Resources();
        FeedbacksLibrary.Instance?.SimulateButtonClick();
    }
}

using System.Globalization;

namespace Tidemark.Game;

/// <summary>Sells the player an animal.</summary>
public sealed class AnimalPurchasePopup : HoveringWindow
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _counter = null!;
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private CurrencyButtonModule _currencyButtonModule = null!;
    [Authored] private CurrencyButtonView _currencyButtonView = null!;

    private AIAnimalType _type;

    private int Owned => GameSaveData.Current.GetAnimalCount(_type);

    public static AnimalPurchasePopup Create(AnimalControlHandler handler, Transform anchor)
    {
        var popup = AnimalPurchasePopupFactory.Instance.Create();
        popup.Initialize(handler, anchor);
        return popup;
    }

    public void Initialize(AnimalControlHandler handler, Transform anchor)
    {
        _type = handler.AnimalType;
        _icon.Sprite = MessageInfoFactory.Instance.GetIcon(_type);
        _title.Key = $"buy_{_type.ToString().ToLowerInvariant()}_key";
        var (owned, most) = (Owned, GameSettings.Instance.GetMaxAnimalCount(_type));
        // The animals that live on the island anyway are not counted, so a 0 would look wrong.
        _counter.SceneObject.SetActive(owned > 0);
        _counter.Value = string.Create(CultureInfo.InvariantCulture, $"{owned} / {most}");
        var price = GameSettings.Instance.GetAnimalPrice(_type, owned - 1);
        _currencyButtonModule.Init((int)Currency.Money, price);
        _currencyButtonView.Init((int)Currency.Money, price);
        ShowOver(anchor);
    }

    protected override void OnCreated()
    {
        _currencyButtonModule.SuccessPurchase += () =>
        {
            GameSaveData.Current.SetAnimalCount(_type, Owned + 1);
            FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
            Hide();
        };
        _currencyButtonModule.NotEnough += _ => NotEnough.Money();
    }
}

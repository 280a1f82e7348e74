namespace Tidemark.Game;

/// <summary>The card of a basket of goods, in the store or on a pop-up of its own.</summary>
public sealed class ResourceOfferScreenButton : StoreCard, IShelfCard
{
    private const int ManyRewards = 3;

    [Authored] private LoomButton _closeButton = null!;
    [Authored] private Text _captionText = null!;
    [Authored] private UI3DScene _ui3DScene = null!;
    [Authored] private Color _itemBackgroundColor = Color.White;
    [Authored] private Color _itemOutlineColor = Color.Black;
    [Authored] private Transform _resourcesRoot = null!;
    [Authored] private StoreScreenBundleItem _rewardItemSource = null!;
    [Authored] private float _defaultItemScale = 0.9f;
    [Authored] private float _threeElementsItemScale = 0.75f;
    [Authored] private ValueLabel _valueLabel = null!;
    [Authored] private SceneObject _saleBadge = null!;

    private readonly List<IReward> _rewards = [];
    private ResourceSpecialOfferIcon? _icon;

    /// <summary>Raised when the pop-up with this card should close. The value is true if the player has got the basket.</summary>
    public event Action<bool>? Closing;

    /// <param name="source">What offers the basket, for the statistics.</param>
    /// <param name="isStore">Whether the card lies in the store, where it needs no button to close.</param>
    public static ResourceOfferScreenButton Create(IAPResourceOfferSettings settings, Transform parent, string source, bool isStore)
    {
        var card = ResourceOfferScreenButtonFactory.Instance!.Create(GameSettings.Instance.GetResourceSpecialOfferColor(settings.ProductId), parent);
        card.Init(settings, source, isStore);
        return card;
    }

    public void SetSeen(bool isSeen) => _ui3DScene.SceneObject.SetActive(isSeen);

    protected override void OnCreated()
    {
        base.OnCreated();
        _closeButton.OnClick += () => Closing?.Invoke(false);
        Completed += () => Closing?.Invoke(true);
    }

    protected override void Give()
    {
        Give(_rewards);
        GameSaveData.Current.SetResourceOfferCooldown(ProductId);
    }

    protected override void OnDestroyed()
    {
        if (_icon.IsAlive())
            _icon.Destroy();
    }

    private void Init(IAPResourceOfferSettings settings, string source, bool isStore)
    {
        (Source, RewardPlacement, PressedEvent, TakenEvent) = (source, "IAPStoreGoldOffer", "iap_offer_pressed", "iap_offer_taken");
        ProductId = settings.ProductId;
        _captionText.Value = settings.ProductName;
        _icon = ResourceSpecialOfferIcon.Create(settings.ProductId, _ui3DScene.Holder);
        foreach (var reward in settings.Rewards)
        {
            var goods = new ResourceReward(GameSettings.Instance.GetResourceIcon(reward.ResourceType), reward.ResourceType, reward.Amount);
            _rewards.Add(goods);
            World.Instantiate(_rewardItemSource, _resourcesRoot).Initialize(goods.Sprite, goods.Amount, _itemOutlineColor, _itemBackgroundColor);
        }
        _resourcesRoot.LocalScale = new System.Numerics.Vector3(_rewards.Count == ManyRewards ? _threeElementsItemScale : _defaultItemScale);
        _closeButton.SceneObject.SetActive(!isStore);
        _saleBadge.SetActive(settings.SaleValue > 0);
        _valueLabel.Initialize(-settings.SaleValue, _itemOutlineColor);
    }
}

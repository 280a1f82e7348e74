namespace Tidemark.Game;

/// <summary>A stand that sells one piece for the home after another.</summary>
public sealed partial class HomeShopPlace : BehaviourTrigger<PlayerCharacter>, IResourceHolder
{
    [Authored] private EntityId _entityId = null!;
    [Authored] private SceneObject? _decorPlaceMesh;        // shown under pieces that stand on tables
    [Authored] private SceneObject? _wallPlaceMesh;         // shown behind pieces that hang on walls
    [Authored] private Transform _commonPlace = null!;
    [Authored] private Transform _decorPlace = null!;
    [Authored] private Transform _wallPlace = null!;
    [Authored] private ResourceIndicator _priceLabel = null!;
    [Authored] private SceneObject? _priceCard;             // the card around the price label; null for a label that stands alone
    [Authored] private HomeShopTimer _homeShopTimer = null!;
    [Authored] private SceneObject? _newItem;               // shown while the timer runs
    [Authored] private LimitedResourceReceiver? _receiver;  // takes the price of the stand itself

    private NavObstacle? _obstacle;                         // off while the stand is empty, as people can step on an empty stand
    private HomeProduct? _product;
    private HomeShopPlaceContainer _container = null!;
    private int _price;

    public string Id => _entityId.Id;
    public LimitedResourceReceiver? Receiver => _receiver;
    public bool Purchased => _receiver?.IsFull ?? true;

    /// <summary>The price of the piece that is for sale here; null while there is none.</summary>
    public int? Price => Purchased && HasInteriorObject && !_isPacking ? _price : null;

    /// <summary>Whether the player can skip the wait for the next piece.</summary>
    public bool CanBeFilled => _homeShopTimer.IsActive && Save.HasProductForShopPlace(Id);

    public bool HasInteriorObject => _product is { IsDestroyed: false, SceneObject.IsActive: true };

    private static GameSaveData Save => GameSaveData.Current;
    private SceneObject PriceCard => _priceCard ?? _priceLabel.SceneObject;

    public Transform GetPose(ResourceType type) => Transform;

    public void Initialize()
    {
        (_container, _obstacle) = (Save.GetHomeShopPlaceContainer(Id), GetComponent<NavObstacle>());
        if (_receiver is not null)
        {
            if (Purchased)
                _receiver.SceneObject.SetActive(false);
            else
                _receiver.Full += OnPlacePurchased;
        }
        RefreshProduct();
    }

    protected override void OnCreated()
    {
        if (GetComponentInParent<HomeShop>(includeInactive: true) is null)
            Initialize();
    }

    protected override void OnBeginInteraction(PlayerCharacter target) => ShowButton();

    protected override void OnEndInteraction(PlayerCharacter target) => HideButton();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButton();
    }

    private void OnPlacePurchased()
    {
        _receiver!.MarkPurchased();
        _receiver.SceneObject.SetActive(false);
        RefreshProduct();
    }

    private void RefreshProduct()
    {
        var id = !Purchased ? "" : _container.IsTimeToUpdatePresentation ? Save.GetNextShopPlaceProduct(Id) : _container.Product;
        if (GameSettings.Instance.GetHomePartContentDescriptor(id) is not { } part || GameSettings.Instance.GetHomePartEconomyDescriptor(id) is not { } price)
        {
            ShowEmpty();
            return;
        }
        ShowTimer(false);
        PriceCard.SetActive(true);
        _obstacle?.Enabled = true;
        var pose = part.Tag switch { "Wall" => _wallPlace, "Tabletop" => _decorPlace, _ => _commonPlace };
        _product = HomeProduct.Create(part, pose.Position, pose.Rotation, pose.Right);
        // A stand may show things smaller than they are.
        _product?.Transform.LocalScale = pose.Scale;
        // Makes the piece a part of the stand, so that an arrow over the stand hangs above the piece, too.
        _product?.Transform.SetParent(Transform);
        _decorPlaceMesh?.SetActive(part.Tag == "Tabletop");
        _wallPlaceMesh?.SetActive(part.Tag == "Wall");
        _price = price.Price;
        (_priceLabel.ResourceType, _priceLabel.Count) = (ResourceType.Money, _price);
        ShowButton();
    }

    private void ShowEmpty()
    {
        _decorPlaceMesh?.SetActive(false);
        _wallPlaceMesh?.SetActive(false);
        PriceCard.SetActive(false);
        _obstacle?.Enabled = false;
        // The timer stays away when no more pieces come, or the player would wait for hours in vain.
        ShowTimer(Purchased && !_container.IsTimeToUpdatePresentation && Save.HasProductForShopPlace(Id));
    }

    private void ShowTimer(bool isShown)
    {
        HideButton();
        _newItem?.SetActive(isShown);
        _homeShopTimer.IsActive = isShown;
        if (!isShown)
            return;
        _homeShopTimer.Initialize(_container, RefreshProduct);
        ShowButton();
    }
}

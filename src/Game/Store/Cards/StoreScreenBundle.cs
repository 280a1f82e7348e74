namespace Tidemark.Game;

/// <summary>The card of a pack of several things.</summary>
public sealed class StoreScreenBundle : StoreCard, IShelfCard
{
    [Authored] private UI3DScene _ui3DScene = null!;
    [Authored] private Graphic _ground = null!;                 // behind the model
    [Authored] private StoreScreenBundleItem _itemTemplate = null!;
    [Authored] private Transform _itemsRoot = null!;
    [Authored] private LocalizedTextModule _caption = null!;
    [Authored] private Color _itemBack1 = Color.White;          // the pack's own colour
    [Authored] private Color _itemBack2 = Color.White;
    [Authored] private ValueLabel _saleLabel = null!;
    [Authored] private SceneObject _saleBadge = null!;

    private readonly List<IReward> _rewards = [];
    private StoreScreenBundleIcon? _icon;
    private Action<bool>? _callback;

    /// <summary>Whether the model of the pack can be seen; also true for a pack without a model.</summary>
    public bool IsReady => _icon is null || _ui3DScene.IsReady;

    public void Initialize(IAPStoreBundleSettings settings, string source, Action<bool>? callback, float flareDelay, string placement)
    {
        (Source, RewardPlacement, _callback) = (source, placement, callback);
        ProductId = IapProductIds.IapProductIdByBundleType(settings.BundleType);
        _ground.Color = _itemBack1;
        _caption.Key = settings.CaptionKey;
        _icon = StoreScreenBundleIcon.Create(settings.BundleType, _ui3DScene.Holder);
        foreach (var reward in settings.Rewards)
        {
            // Packs hold only goods and equipment.
            if (reward.RewardType is RewardType.Resource or RewardType.Bag && StoreRewards.Create(reward) is { } made)
                AddReward(made, reward);
        }
        if (GameSettings.Instance.IsProductExtendsBagCapacity(ProductId))
            AddTile().Initialize(World.Content.Find<Sprite>("Backpack"), GameSettings.Instance.IapSettings.BagExtendCapacityValue, _itemBack1, _itemBack2, isBackpack: true);
        _saleBadge.SetActive(settings.SaleValue > 0);
        _saleLabel.Initialize(-settings.SaleValue, _itemBack1);
        PlayFlare(flareDelay);
    }

    public void SetSeen(bool isSeen) => _ui3DScene.SceneObject.SetActive(isSeen);

    protected override void Give()
    {
        if (_rewards.Count == 0)
            return;
        Give(_rewards);
        _callback?.Invoke(true);
    }

    protected override void OnDestroyed()
    {
        if (_icon.IsAlive())
            _icon.Destroy();
    }

    private StoreScreenBundleItem AddTile() => World.Instantiate(_itemTemplate, _itemsRoot);

    private void AddReward(IReward reward, StoreScreenRewardSettings settings)
    {
        _rewards.Add(reward);
        if (settings is { RewardType: RewardType.Resource, ResourceType: ResourceType.None })
            return;
        AddTile().Initialize(reward.Sprite, reward.Amount, _itemBack1, _itemBack2);
    }
}

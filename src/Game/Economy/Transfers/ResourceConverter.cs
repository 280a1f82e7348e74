using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pad on which the hero sells one kind of goods. Later he can sell other goods there too, on the market's screen.</summary>
public sealed class ResourceConverter : MessageInfoHandler, IMat
{
    private const string Placement = "resource_converter";
    private const int MostViews = 3;                                    // when many goods are sold at once, only this many are seen to fly; more would be a blur

    [Authored] private ResourceType _from = ResourceType.Wood;
    [Authored] private int _fromCount = 1;                              // used only if the settings have no rate for these goods
    [Authored] private ResourceIndicator? _fromIndicator;
    [Authored] private ResourceType _to = ResourceType.Money;
    [Authored] private int _toCount = 1;
    [Authored] private ResourceIndicator? _toIndicator;
    [Authored] private float _interval = 0.1f;                          // seconds between two steps of a trade
    [Authored] private Sprite? _icon;
    [Authored] private SceneObject? _multyConverterView;                // shown in place of the rate once the market buys other goods too

    private GameSaveData? _save;
    private ResourceStorageContainer? _backpack;
    private Routine? _exchangeRoutine;
    private int _uncounted;                                             // units that were sold while no mission counted them

    /// <summary>Raised with the goods that were sold and their amount. Sales on the market's screen count too.</summary>
    public event Action<ResourceType, int>? ResourceSold;

    protected override MessageInfoData MessageInfoData => new() { DescriptionKey = "storehouse_need_more_wood_key", Icon = _icon };

    /// <summary>How much of the pad's own goods was sold while no mission counted; 0 for other goods. Each unit is returned only once.</summary>
    public int TakeUncounted(ResourceType type)
    {
        if (type != _from)
            return 0;
        var count = _uncounted;
        _uncounted = 0;
        return count;
    }

    /// <summary>The way to the area; null if the hero would sell nothing by standing there.</summary>
    public Vector3? FindWay(ResourceCollector visitor) =>
        IsValid(visitor) && !GameSaveData.Current.IsMultiConverterEnabled && CanExchange(visitor) ? Visit.GetWay(visitor, GetComponent<Collider>()!) : null;

    public void UpdateView()
    {
        var isMulti = GameSaveData.Current.IsMultiConverterEnabled;
        _multyConverterView?.SetActive(isMulti);
        _fromIndicator?.SceneObject.SetActive(!isMulti);
        _toIndicator?.SceneObject.SetActive(!isMulti);
        if (isMulti)
            return;
        if (GameSettings.Instance.GetResourceExchangeRate(_from) is { } rate)
            (_fromCount, _toCount) = (rate.Count, rate.Price);
        Show(_fromIndicator, _from, _fromCount);
        Show(_toIndicator, _to, _toCount);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateView();
        _save = GameSaveData.Current;
        _save.MultiConverterEnabled += UpdateView;
        _backpack = _save.Backpack;
        _backpack.ResourceUpdated += OnBackpackUpdated;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopExchange();
        _save?.MultiConverterEnabled -= UpdateView;
        _backpack?.ResourceUpdated -= OnBackpackUpdated;
        (_save, _backpack) = (null, null);
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (GameSaveData.Current.IsMultiConverterEnabled)
            return;
        if (target.ResourceStorage.GetResource(_from) < _fromCount)
            ShowMessage(MessageInfoType.Base);
        if (_exchangeRoutine is not { IsRunning: true })
            _exchangeRoutine = StartRoutine(ExchangeRoutine(target));
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        StopExchange();
        base.OnEndInteraction(target);
    }

    private static void Show(ResourceIndicator? indicator, ResourceType type, int count)
    {
        indicator?.ResourceType = type;
        indicator?.Count = count;
    }

    private IEnumerator<Wait> ExchangeRoutine(ResourceCollector collector)
    {
        for (var pace = new TransferPace(); !GameSaveData.Current.IsMultiConverterEnabled;)
        {
            if (collector.IsPlayer)
                Doings.Current.NoteStore();
            var hasCome = collector.HasComeTo(this);
            if (hasCome && CanExchange(collector))
            {
                for (var done = 0; done < pace.Step && CanExchange(collector); done++)
                    Exchange(collector, isSeen: done < MostViews);
                pace.Count(true);
            }
            else if (hasCome && collector.ResourceStorage.GetResource(_from) >= _fromCount)
            {
                TellWhatIsKept(collector, _from, patience: null);
            }
            // An empty backpack does not end the trade: goods that the hero has picked up may still be flying to him.
            yield return Wait.Seconds(_interval);
        }
    }

    private bool CanExchange(ResourceCollector collector) =>
        CountSpare(collector) >= _fromCount && collector.ResourceStorage.GetAvailablePlace(_to) >= _toCount - _fromCount;

    /// <summary>How much the hero sells. However long he stands here, he keeps what his mission needs.</summary>
    private int CountSpare(ResourceCollector collector) => collector.ResourceStorage.GetResource(_from) is var held && Needs.Of(_from) is { ToSell: 0, Reserved: > 0 and var kept }
        ? collector.CountSpare(_from, kept) : held;

    private void Exchange(ResourceCollector collector, bool isSeen)
    {
        var bag = collector.ResourceStorage;
        bag.RemoveResource(_from, _fromCount, Placement);
        bag.AddResource(_to, _toCount, Placement);
        if (isSeen)
        {
            ResourceView.Create(_to, this, collector);
            ResourceView.Create(_from, collector, this);
        }
        Report(_from, _fromCount);
    }

    /// <summary>Also counts what is sold on the market's screen. Otherwise a mission might wait for ever.</summary>
    private void OnBackpackUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (placement == ShopElement.Placement && amount < previousAmount)
            Report(type, previousAmount - amount);
    }

    private void Report(ResourceType type, int count)
    {
        if (ResourceSold is null && type == _from)
            _uncounted += count;
        ResourceSold?.Invoke(type, count);
    }

    private void StopExchange()
    {
        StopRoutine(_exchangeRoutine);
        _exchangeRoutine = null;
    }
}

namespace Tidemark.Game;

/// <summary>Shows how much of one resource a storage holds.</summary>
public class ResourceCounter : ResourceIndicator
{
    [Authored] private EntityId? _enityId;          // the storage's id

    private ResourceStorageContainer? _storage;
    private int _destination;                       // how much fits into the storage

    public void Initialize(EntityId storageId)
    {
        _enityId = storageId;
        if (IsActiveAndEnabled)
            Join();
    }

    public override string GetCounterText() =>
        Type == ResourceIndicatorType.Comparable ? $"{base.GetCounterText()}/{Formatter.FormatNumber(_destination)}" : base.GetCounterText();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Join();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Leave();
    }

    private void Join()
    {
        if (_storage is not null || !_enityId.IsAlive() || GameSaveData.Instance is not { } save)
            return;
        ResourceType = ResourceType;
        _storage = save.GetStorage(_enityId.Id);
        _storage.ResourceUpdated += OnResourceUpdated;
        if (_enityId.Id == ResourceStorage.PlayerStorageName && ResourceStorageContainer.IsCurrency(ResourceType))
            save.CurrencyChanged += OnCurrencyChanged;
        if (Type == ResourceIndicatorType.Comparable)
        {
            _storage.StorageLimitUpdated += OnLimitUpdated;
            _destination = _storage.ResourcesLimit;
        }
        Count = _storage.GetResource(ResourceType);
        if (GetComponent<Box>() is { } box)
            World.Ui.Layout(box);
    }

    private void Leave()
    {
        if (_storage is null)
            return;
        _storage.ResourceUpdated -= OnResourceUpdated;
        _storage.StorageLimitUpdated -= OnLimitUpdated;
        if (_storage.Wallet is GameSaveData save)
            save.CurrencyChanged -= OnCurrencyChanged;
        _storage = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == ResourceType)
            Count = amount;
    }

    private void OnCurrencyChanged(int currency, int total, int difference, string placement)
    {
        if (ResourceHelper.ToResource((Currency)currency) == ResourceType)
            Count = total;
    }

    private void OnLimitUpdated(int limit)
    {
        _destination = limit;
        Count = Count;
    }
}

namespace Tidemark.Game;

/// <summary>Shows how much of a site is paid.</summary>
public abstract class BaseProductUnlockProgress : FactoryProduct
{
    [Authored] private LimitedResourceReceiverBase? _resourceReceiver;

    private ResourceStorageContainer? _storage;

    public string ProductId => _resourceReceiver?.ProductId ?? "";

    public virtual void Initialize(LimitedResourceReceiverBase receiver)
    {
        Leave();
        _resourceReceiver = receiver;
        Join();
    }

    /// <param name="value">From 0 to 1.</param>
    public abstract void SetValue(float value);

    protected override void OnEnabled() => Join();
    protected override void OnDisabled() => Leave();

    private void Join()
    {
        if (_storage is not null || !_resourceReceiver.IsAlive())
            return;
        _storage = _resourceReceiver.ResourceStorage.Content;
        _storage.ResourceUpdated += OnResourceUpdated;
        SetValue(_resourceReceiver.GetFillAmount());
    }

    private void Leave()
    {
        _storage?.ResourceUpdated -= OnResourceUpdated;
        _storage = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => SetValue(_resourceReceiver!.GetFillAmount());
}

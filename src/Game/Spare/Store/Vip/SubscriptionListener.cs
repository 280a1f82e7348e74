namespace Tidemark.Game;

/// <summary>Updates what it shows when a subscription begins or ends.</summary>
public abstract class SubscriptionListener : Component
{
    [Authored] private SceneObject _target = null!;             // stays hidden

    private SubscriptionHandler? _subscriptions;

    protected override void OnStarted() => Refresh();

    protected override void OnEnabled()
    {
        _subscriptions = SubscriptionHandler.Instance;
        _subscriptions?.SubscriptionHandlerInitialized += Refresh;
        _subscriptions?.SubscriptionStateChanged += OnStateChanged;
    }

    protected override void OnDisabled()
    {
        _subscriptions?.SubscriptionHandlerInitialized -= Refresh;
        _subscriptions?.SubscriptionStateChanged -= OnStateChanged;
    }

    protected virtual void Refresh() => _target.SetActive(false);

    private void OnStateChanged(SubscriptionHandler handler, bool isActive) => Refresh();
}

namespace Tidemark.Game;

/// <summary>Shows the monuments as soon as the museum is built.</summary>
public sealed class SettlementMuseumPurchasingHandler : Component
{
    [Authored] private LimitedResourceReceiverBase? _resourceReceiver;
    [Authored] private SettlementMuseumTrigger _settlementMuseumTrigger = null!;

    protected override void OnCreated()
    {
        if (_resourceReceiver is { IsFull: false })
            _resourceReceiver.Full += OnFull;
    }

    private void OnFull()
    {
        _resourceReceiver!.Full -= OnFull;
        _settlementMuseumTrigger.ShowMonuments();
    }
}

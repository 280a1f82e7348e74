namespace Tidemark.Game;

/// <summary>Shows the monuments as soon as the museum has risen.</summary>
public sealed class SettlementMuseumPurchasingHandler : Component
{
    private const float RisingTime = 0.5f;              // seconds until its great moment has begun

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
        Moments.WhenCalm(this, MomentRank.Built, _settlementMuseumTrigger.ShowMonuments, RisingTime);
    }
}

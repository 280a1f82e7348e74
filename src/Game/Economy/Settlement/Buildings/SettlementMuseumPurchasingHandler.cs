namespace Tidemark.Game;

/// <summary>Opens the museum's screen once the player has seen his new museum.</summary>
public sealed class SettlementMuseumPurchasingHandler : Component
{
    private const float LookTime = 2.6f;                // seconds to see the new museum before the screen opens
    private const float OpeningTime = 0.3f;             // seconds that the screen then takes to open; most other moments wait until it is there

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
        Moments.Current.Begin(MomentRank.Built, LookTime + OpeningTime);
        Eye.WhenFree(this, MomentRank.Land, Attention.Elsewhere, _settlementMuseumTrigger.ShowMonuments, LookTime);
    }
}

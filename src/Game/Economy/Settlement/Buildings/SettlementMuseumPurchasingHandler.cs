namespace Tidemark.Game;

/// <summary>Shows the monuments as soon as the player has seen his new museum. What that says, it says when he has closed them.</summary>
public sealed class SettlementMuseumPurchasingHandler : Component
{
    private const float LookTime = 2.6f;                // seconds from its leap on
    private const float OpeningTime = 0.3f;             // until the screen lies before all that waits for the end of the moment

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

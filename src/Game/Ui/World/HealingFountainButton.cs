namespace Tidemark.Game;

/// <summary>Hovers over a healing fountain and heals the hero for a ticket or a video.</summary>
public sealed class HealingFountainButton : HoveringButton
{
    private const string AdsPlacement = "mission_mfzs";
    private const string TicketPlacement = "ticket_healing_fountain_button";

    [Authored] private TicketRewardedVideoButtonModule? _ticketRewardedVideoButtonModule;

    private Action? _purchased;

    protected override float Lift => 2;

    /// <param name="anchor">The fountain.</param>
    /// <param name="purchased">Called when the player has paid, to heal the hero.</param>
    public static HealingFountainButton Create(Transform anchor, Action purchased)
    {
        var button = HealingFountainButtonFactory.Instance.Create();
        button.Initialize(anchor, purchased);
        return button;
    }

    public void Initialize(Transform anchor, Action purchased)
    {
        _purchased = purchased;
        _ticketRewardedVideoButtonModule?.Initialize();
        Hover(anchor);
    }

    protected override void OnCreated()
    {
        if (_ticketRewardedVideoButtonModule is not { } offer)
            return;
        (offer.AdsPlacement, offer.TicketPlacement) = (AdsPlacement, TicketPlacement);
        offer.TicketAdUseCompleted += OnTicketAdUseCompleted;
    }

    private void OnTicketAdUseCompleted(bool usedTicket, bool watched)
    {
        if (watched)
            _purchased?.Invoke();
    }
}

using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>A button that hovers over goods that can be had for a ticket or a video.</summary>
public abstract class GoodsOfferButton : HoveringButton
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _text = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;

    protected ResourceType ResourceType { get; private set; } = ResourceType.None;

    protected override bool GivesWay => true;

    /// <summary>What a ticket is spent on, for the statistics.</summary>
    protected abstract string TicketPlacement { get; }

    /// <summary>Gives the goods. Called when the player has earned them.</summary>
    protected abstract void OnTaken();

    protected void Initialize(ResourceType type)
    {
        ResourceType = type;
        _icon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _ticketRewardedVideoButtonModule.Initialize();
    }

    protected void ShowAmount(int amount) => _text.Value = $"+{amount}";

    protected override void OnCreated()
    {
        (_ticketRewardedVideoButtonModule.AdsPlacement, _ticketRewardedVideoButtonModule.TicketPlacement) = (AD.AdNames.gift_mfzs, TicketPlacement);
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += (_, isEarned) =>
        {
            if (isEarned)
                OnTaken();
        };
    }
}

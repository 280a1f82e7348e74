namespace Tidemark.Game;

/// <summary>The price of what the player tries on for one part of his flag.</summary>
public sealed class VavazovoPartPrice : Component
{
    [Authored(IsMain = true)] private VavazovoFlagPartType _type;
    [Authored] private TicketRewardedVideoButtonModule _offer = null!;

    public event Action<VavazovoFlagPartType>? Paid;

    public VavazovoFlagPartType TypeFlags => _type;

    public void Show(bool isShown)
    {
        SceneObject.SetActive(isShown);
        if (isShown)
            _offer.Initialize(VavazovoButton.AdsPlacement, VavazovoButton.TicketPlacement);
    }

    protected override void OnCreated() => _offer.TicketAdUseCompleted += (_, isPaid) =>
    {
        if (isPaid)
            Paid?.Invoke(_type);
    };
}

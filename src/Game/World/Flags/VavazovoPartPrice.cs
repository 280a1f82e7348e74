namespace Tidemark.Game;

/// <summary>Shown while the player tries a colour, pattern or emblem that he has not bought. Lets him pay for it.</summary>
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

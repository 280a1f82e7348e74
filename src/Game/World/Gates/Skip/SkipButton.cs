using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hovers over a closed gate, and opens it for a ticket or a video.</summary>
public sealed class SkipButton : HoveringButton
{
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;

    private ISkipButtonHandler? _handler;

    public static SkipButton Create(ISkipButtonHandler handler, string adsPlacement, string ticketPlacement, Transform anchor)
    {
        var button = SkipButtonFactory.Instance.Create();
        button.Initialize(handler, adsPlacement, ticketPlacement, anchor);
        return button;
    }

    public void Initialize(ISkipButtonHandler handler, string adsPlacement, string ticketPlacement, Transform anchor)
    {
        _handler = handler;
        _ticketRewardedVideoButtonModule.Initialize(adsPlacement, ticketPlacement);
        Hover(anchor);
    }

    protected override void OnCreated() => _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnTicketAdUseCompleted;

    /// <summary>Hides the button while somebody speaks: an offer would disturb that.</summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var size = Fading.Next(Transform.LocalScale.X, Eye.IsFree(Attention.Talk));
        if (Transform.LocalScale.X != size)
            Transform.LocalScale = new Vector3(size);
    }

    private void OnTicketAdUseCompleted(bool usedTicket, bool watched)
    {
        if (watched)
            _handler?.Skip();
    }
}

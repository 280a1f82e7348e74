using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hovers over a healing fountain and heals the hero for a ticket or a video.</summary>
public sealed class HealingFountainButton : FactoryProduct
{
    private const float ShowTime = 0.15f;
    private const string AdsPlacement = "mission_mfzs";
    private const string TicketPlacement = "ticket_healing_fountain_button";
    private static readonly Vector3 AboveFountain = new(0, 2, 0);

    [Authored] private Group _canvasGroup = null!;
    [Authored] private TicketRewardedVideoButtonModule? _ticketRewardedVideoButtonModule;

    private Action? _purchased;
    private Transform? _anchor;

    /// <param name="anchor">The fountain.</param>
    /// <param name="purchased">What heals the hero.</param>
    public static HealingFountainButton Create(Transform anchor, Action purchased)
    {
        var button = HealingFountainButtonFactory.Instance.Create();
        button.Initialize(anchor, purchased);
        return button;
    }

    public void Initialize(Transform anchor, Action purchased)
    {
        (_anchor, _purchased) = (anchor, purchased);
        _ticketRewardedVideoButtonModule?.Initialize();
        Follow();
        World.Tweens.Kill(this);
        _canvasGroup.Alpha = 0;
        _canvasGroup.Transform.LocalScale = Vector3.Zero;
        World.Tweens.Sequence().AppendInterval(ShowTime).AppendPop(_canvasGroup, 1, ShowTime, Ease.OutBack).SetTarget(this).SetUnscaled();
    }

    public void HideAndDestroy()
    {
        World.Tweens.Kill(this);
        World.Tweens.Sequence().AppendPop(_canvasGroup, 0, ShowTime, Ease.InBack).AppendCallback(Destroy).SetTarget(this).SetUnscaled();
    }

    protected override void OnCreated()
    {
        if (_ticketRewardedVideoButtonModule is not { } offer)
            return;
        (offer.AdsPlacement, offer.TicketPlacement) = (AdsPlacement, TicketPlacement);
        offer.TicketAdUseCompleted += OnTicketAdUseCompleted;
    }

    protected override void OnLateUpdate() => Follow();

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void OnTicketAdUseCompleted(bool usedTicket, bool watched)
    {
        if (watched)
            _purchased?.Invoke();
    }

    private void Follow()
    {
        if (_anchor.IsAlive())
            Helpers.PlaceWorldToRectPoint(Transform, _anchor.Position + AboveFountain);
    }
}

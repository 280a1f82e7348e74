using System.Numerics;

namespace Tidemark.Game;

/// <summary>Offers the fallen hero to get up again, for a ticket or a video.</summary>
public sealed class RevivePlayerScreen : UIScreen<RevivePlayerScreen, RevivePlayerScreen.Parameters, RevivePlayerScreen.Result>
{
    private const float ShadeAlpha = 0.5f;
    private const float FadeTime = 0.2f;            // seconds
    private const float GroupsTime = 0.4f;          // seconds until the last part of the screen has begun to appear or to vanish

    [Authored] private Image _shade = null!;
    [Authored] private LoomButton _closeButton = null!;
    [Authored] private TimerRing _timerRing = null!;
    [Authored] private TicketRewardedVideoButtonModule _ticketRewardedVideoButtonModule = null!;
    [Authored] private Group _titleCanvasGroup = null!;
    [Authored] private Group _timerRingCanvasGroup = null!;
    [Authored] private Group _infoCanvasGroup = null!;
    [Authored] private Group _buttonCanvasGroup = null!;

    private bool _isLeaving;

    /// <param name="ShowTime">Seconds that the offer stands.</param>
    public sealed record Parameters(int ShowTime);

    public sealed record Result(bool OfferTaken);

    private Group[] Groups => [_titleCanvasGroup, _timerRingCanvasGroup, _infoCanvasGroup, _buttonCanvasGroup];

    /// <summary>Escape refuses the offer, once the whole screen has appeared.</summary>
    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (_closeButton.Enabled)
            Refuse();
    }

    protected override void OnCreated()
    {
        _ticketRewardedVideoButtonModule.AdsPlacement = "level_fail_mfzs";
        _ticketRewardedVideoButtonModule.TicketPlacement = "Revive";
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted += OnTicketAdUseCompleted;
        _closeButton.OnClick += Refuse;
    }

    protected override void OnLoaded(Parameters parameters)
    {
        base.OnLoaded(parameters);
        _ticketRewardedVideoButtonModule.Initialize();
        Enter();
        // A video pauses the game, and with it this countdown.
        _timerRing.StartTimer(Refuse, parameters.ShowTime, parameters.ShowTime);
        GameHudManager.canShowExit = false;
    }

    protected override void Close(Result? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        SetInteraction(false);
        _timerRing.StopTimer();
        _ticketRewardedVideoButtonModule.TicketAdUseCompleted -= OnTicketAdUseCompleted;
        // Otherwise the button for the last ticket would turn into one for a video while the screen closes.
        _ticketRewardedVideoButtonModule.Deinitialize();
        for (var i = 0; i < Groups.Length; i++)
            Groups[i].HideCanvasGroup((i + 1) * 0.1f);
        World.Tweens.Kill(this);
        World.Tweens.Sequence().AppendInterval(GroupsTime).Append(_shade.FadeTo(0, FadeTime)).AppendCallback(() =>
        {
            base.Close(result);
            GameHudManager.canShowExit = true;
        }).SetId(this).SetUnscaled();
    }

    protected override void OnDestroyed()
    {
        World.Tweens.Kill(this);
        World.Tweens.Kill(_shade);
        foreach (var group in Groups)
            World.Tweens.Kill(group);
        base.OnDestroyed();
    }

    private void Refuse() => Close(new Result(false));

    private void OnTicketAdUseCompleted(bool usedTicket, bool watched)
    {
        if (watched)
            Close(new Result(true));
    }

    private void Enter()
    {
        SetInteraction(false);
        _shade.Color = _shade.Color.WithAlpha(0);
        for (var i = 0; i < Groups.Length; i++)
        {
            Groups[i].Alpha = 0;
            Groups[i].Transform.LocalScale = Vector3.Zero;
            Groups[i].ShowCanvasGroup((i + 1) * 0.1f);
        }
        World.Tweens.Sequence().Append(_shade.FadeTo(ShadeAlpha, FadeTime)).AppendInterval(GroupsTime).AppendCallback(() => SetInteraction(true)).SetId(this).SetUnscaled();
    }

    private void SetInteraction(bool value)
    {
        _buttonCanvasGroup.IsInteractable = value;
        _closeButton.Enabled = value;
    }
}

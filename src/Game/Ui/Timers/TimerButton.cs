namespace Tidemark.Game;

/// <summary>An offer that lapses: the player gets it if he watches a video in time.</summary>
public sealed class TimerButton : TimerIcon
{
    [Authored] private RewardedVideoButtonModule _button = null!;

    private Action? _callback;

    /// <param name="time">Seconds until the offer lapses.</param>
    /// <param name="callback">Called when the video was watched.</param>
    /// <param name="placement">The publisher's name of the video.</param>
    public static TimerButton Create(TimerIconType type, Sprite? icon, float time, Action? callback, string placement)
    {
        var button = TimerButtonFactory.Instance.Create(type);
        button.Initialize(icon, time, callback, placement);
        button.Transform.SiblingIndex = button.Transform.Parent!.ChildCount - 1;
        return button;
    }

    public void Initialize(Sprite? icon, float time, Action? callback, string placement)
    {
        Initialize(icon, time, time);
        _button.AdsPlacement = placement;
        _callback = callback;
        AnalyticsHelper.TrackRewardedVideoOffer(placement);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _button.AdImpressionCompleted += OnAdImpressionCompleted;
    }

    private void OnAdImpressionCompleted(RewardedVideoButtonModule module, IAdsImpressionResult result)
    {
        if (!result.IsWatched)
            return;
        // Gives the reward only once: the button can still be touched while it shrinks away.
        var earned = _callback;
        _callback = null;
        earned?.Invoke();
        Hide();
    }
}

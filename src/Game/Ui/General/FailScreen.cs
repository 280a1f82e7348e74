namespace Tidemark.Game;

/// <summary>Tells the player that the level is lost.</summary>
public sealed class FailScreen : UIScreen<FailScreen, FailScreen.Input, FailScreen.Output>
{
    private const float PartTime = 0.4f;
    private const float PartDelay = 0.1f;               // seconds from one part of the screen to the next

    [Authored] private Group _shade = null!;
    [Authored] private Group _textHolder = null!;
    [Authored] private LoomButton _restartButton = null!;
    [Authored] private RewardedVideoButtonModule _skipButton = null!;

    private Input _params = new();

    public enum ResultCode
    {
        Restart = 0,
        Skip = 1,
    }

    public sealed record Input(bool ShowSkipButton = false, bool ShowInterstitial = true);

    public sealed record Output(ResultCode ResultCode);

    protected override void OnCreated()
    {
        _restartButton.OnClick += () => LeaveWith(ResultCode.Restart);
        _skipButton.AdsPlacement = "level_fail_mfzs";
        _skipButton.AdImpressionCompleted += (_, video) =>
        {
            if (video.IsWatched)
                LeaveWith(ResultCode.Skip);
        };
    }

    protected override void OnLoaded(Input? parameters)
    {
        _params = parameters ?? new Input();
        base.OnLoaded(_params);
        ForceRebuildLayoutImmediate();
        _shade.FadeIn(PartTime);
        _textHolder.PopIn(PartTime, PartDelay);
        _restartButton.PopIn(PartTime, 2 * PartDelay);
        _skipButton.SceneObject.SetActive(_params.ShowSkipButton);
        if (!_params.ShowSkipButton)
            return;
        _skipButton.PopIn(PartTime, 3 * PartDelay);
        AnalyticsHelper.TrackRewardedVideoOffer(_skipButton);
    }

    protected override void Close(Output? result)
    {
        SetInputActive(false);
        var delay = PartDelay;
        if (_skipButton.SceneObject.IsActive)
        {
            _skipButton.PopOut(PartTime, delay);
            delay += PartDelay;
        }
        _restartButton.PopOut(PartTime, delay);
        _textHolder.PopOut(PartTime, delay + PartDelay);
        _shade.FadeOut(delay + 0.5f).OnCompleted(() => base.Close(result));
    }

    private void LeaveWith(ResultCode code)
    {
        SetInputActive(false);
        var result = new Output(code);
        if (_params.ShowInterstitial && AdsService.Instance is { } adverts)
            adverts.ShowInterstitial("ad_interstitial_result", _ => Close(result));
        else
            Close(result);
    }
}

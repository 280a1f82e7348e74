namespace Tidemark.Game;

// The parts of the screen, which come one after another.
public sealed partial class ResultScreen
{
    private const float CloseButtonDelay = 3;
    private const float Duration = 0.5f;
    private const float PartTime = 0.4f;
    private const float PartDelay = 0.1f;               // seconds from one part of the screen to the next

    private bool HasOwnPercent => _giftPercent is not null && !_giftController.IsProgressViewEmbedded;

    protected override void Close(Output? result)
    {
        SetInputActive(false);
        World.Tweens.Kill(this);
        if (_announcer.SceneObject.IsActive)
            _announcer.Hide();
        if (_closeButton.SceneObject.IsActive)
            _closeButton.GetComponent<Group>()!.FadeOut(Duration);
        if (_nextButton.SceneObject.IsActive)
            _nextButton.PopOut(Duration);
        var delay = 0f;
        if (_currencyRewardControl.IsVisible)
            _currencyRewardControl.Hide(animate: true, Duration, delay = PartDelay);
        _caption?.PopOut(Duration, delay);
        _giftPercent?.PopOut(Duration, delay += PartDelay);
        if (_giftController.SceneObject.IsActive)
            _giftController.PopOut(PartTime, PartDelay);
        _shade.FadeOut(Duration, delay).OnCompleted(() => base.Close(result ?? _result));
    }

    private void PlayIn()
    {
        _shade.FadeIn(Duration);
        _caption?.PopIn(Duration, PartDelay);
        var delay = _caption is null ? PartDelay : 2 * PartDelay;
        if (_params.ShowGiftProgress)
        {
            FillGift(delay);
            return;
        }
        World.Tweens.Sequence().AppendInterval(delay + PartDelay).AppendCallback(_announcer.ShowGoodInfinite).SetTarget(this).SetUnscaled();
        OfferReward(delay);
    }

    private void FillGift(float delay)
    {
        const float ProgressDelay = 0.7f;
        var target = _params.GiftProgress + _params.GiftProgressDiff;
        if (HasOwnPercent)
            _giftPercent!.PopIn(Duration, delay);
        _giftController.PopIn(PartTime, PartDelay);
        if (target < 1)
        {
            _giftController.SetProgressWithAnimation(target, delay + ProgressDelay, Duration);
            OfferReward(delay);
            return;
        }
        SetInputActive(false);
        _giftController.SetProgressWithAnimation(target, delay + ProgressDelay, Duration, () =>
        {
            SetInputActive(true);
            OfferGift(0);
        });
    }

    private void OfferReward(float delay)
    {
        _giftRewardedVideoButton.SceneObject.SetActive(false);
        if (_params.Reward > 0)
        {
            _currencyRewardControl.Show(animate: true, Duration, delay);
            AnalyticsHelper.TrackRewardedVideoOffer(_currencyRewardControl.Button);
            ShowCloseButton();
            return;
        }
        _closeButton.SceneObject.SetActive(false);
        _closeButton.IsInteractable = true;
        _nextButton.PopIn(Duration, delay);
    }

    private void OfferGift(float delay)
    {
        if (!_params.GiftForRewardedVideo)
        {
            EndGift(isUnlocked: true, delay);
            return;
        }
        _giftRewardedVideoButton.PopIn(Duration, delay);
        AnalyticsHelper.TrackRewardedVideoOffer(_giftRewardedVideoButton);
        ShowCloseButton();
    }

    // The button appears late, so that nobody leaves by accident.
    private void ShowCloseButton()
    {
        _closeButton.SceneObject.SetActive(true);
        _closeButton.IsInteractable = false;
        _closeButton.GetComponent<Group>()!.FadeIn(Duration, CloseButtonDelay).OnStarted(() => _closeButton.IsInteractable = true);
    }

    private void EndGift(bool isUnlocked, float delay)
    {
        _result.IsGiftUnlocked = isUnlocked;
        if (!isUnlocked)
        {
            OfferReward(delay);
            return;
        }
        SetInputActive(false);
        _giftRewardedVideoButton.SceneObject.SetActive(false);
        _giftController.OpenGiftBoxWithAnimation(() =>
        {
            SetInputActive(true);
            OfferReward(delay);
        });
    }
}

namespace Tidemark.Game;

// The back of the task card, with the reward.
public sealed partial class TaskCard
{
    private const string Placement = "ad_interstitial_tutorial_get_reward";

    private const float ClaimTime = 0.6f;                   // seconds for which the player watches his reward
    private const float Memory = 5;                         // seconds for which the card remembers that the player has asked for the reward

    [Authored] private LocalizedTextModule _done = null!;

    private bool _isClaimed;
    private bool _isAwaited;                                // the mission is done
    private double? _askedAt;                               // when the player last asked for a reward that was not shown yet
    private bool _isWanted;                                 // the player has asked for the reward just before it was shown
    private Rect _placeBeforeHiding;                        // pixels

    /// <summary>Called when the mission is done: from now on a click on the card asks for the reward.</summary>
    public void AwaitReward() => _isAwaited = true;

    /// <summary>Turns the card over to the reward, but not during a celebration.</summary>
    /// <param name="delay">The least number of seconds before the card turns.</param>
    public void MakePerformed(float delay)
    {
        IsPerformed = _isAwaited = true;
        Eye.WhenFree(this, MomentRank.Claim, Attention.None, TurnOver, delay);
    }

    /// <summary>May let a hand point at the card, see <see cref="TaskCardMotion.PointAtFirstReward"/>.</summary>
    public void ShowCardTutorial()
    {
        if (IsPerformed)
            TaskCardMotion.PointAtFirstReward(_rewardViewButton.Transform);
    }

    protected override void OnUpdate()
    {
        // The text may ask for a click, and the player may change from mouse to keys meanwhile.
        if (IsTurned)
            SayHowToClaim();
        else if (_isAwaited)
            _askedAt = FocusFrame.IsWavingOn || IsMissed() ? World.Clock.Time : _askedAt;
        else if (Guide.Current.FirstSite is var site && site != _firstSite)
            Describe(site);
    }

    /// <summary>Whether the player clicks where the card was before it hid: he means its reward.</summary>
    private bool IsMissed()
    {
        if (Eye.IsOn(Attention.Screen))
            return false;
        foreach (var change in World.Input.PointerChanges)
        {
            if (change.Phase == PointerPhase.Pressed && _placeBeforeHiding.Contains(change.Position))
                return true;
        }
        return false;
    }

    private bool ComesByItself => _task.IsAutoGetReward || _isWanted;

    private void SayHowToClaim() => _done.Key = ComesByItself ? "mission_done_itself_key" : FocusFrame.AreKeysInUse
        ? _isAnother ? "mission_done_too_keys_key" : "mission_done_keys_key"
        : _isAnother ? "mission_done_too_key" : "mission_done_key";

    private void TurnOver()
    {
        _isWanted = World.Clock.Time - _askedAt < Memory;
        ShowReward();
        World.Tweens.Sequence().AppendInterval(AutoClaimDelay).AppendCallback(ClaimByItself).SetId(this);
    }

    private void ShowReward()
    {
        IsTurned = true;
        ShowSide(isReward: true);
        SayHowToClaim();
        _doneIcon.Sprite = _icon.Sprite;
        _reward.Value = $"+{Math.Max(GameSettings.Instance.MissionXP, GameSaveData.Current.TutorialXP)}";
        // A gift that came before the reward is not shown: the player may have opened it by now.
        var gift = _task.IsPrizeClaimed ? _task.PrizeIcon : null;
        _giftIcon.SceneObject.SetActive(gift is not null);
        _giftIcon.Sprite = gift;
        _gift.Value = gift is not null && _task.PrizeAmount > 0 ? $"{_task.PrizeAmount}" : "";
        _sparks.Play();
        FeedbacksLibrary.PlaySound(_doneSound);
        _canvas.Alpha = 1;
        _canvas.Transform.LightBounce(1, 1.1f, 0.95f, BounceDelay, BounceTime);
        if (GameSession.Instance is { IsRunning: true })
            ShowCardTutorial();
    }

    private void ClaimByItself()
    {
        if (ComesByItself)
            GetReward();
    }

    private void GetReward()
    {
        // A card that is still leaping away has already paid its reward.
        if (!IsTurned || _isClaimed)
            return;
        _isClaimed = true;
        GameManager.Instance?.TutorialController.HideAll();
        if (_task.LevelNumber < GameSettings.Instance.ShowRateAppAfterLevel || RateAppScreen.HasImpressions)
        {
            AdsService.ShowInterstitial(Placement, GetRewardAction);
            return;
        }
        RateAppScreen.ShowIfRequired();
        GetRewardAction();
    }

    private void GetRewardAction()
    {
        // Another mission may have come onto the card during an advert; its reward is not earned yet.
        if (!_isClaimed)
            return;
        (_isClaimed, IsPerformed, IsTurned) = (false, false, false);
        _sparks.Play();
        FeedbacksLibrary.PlaySound(_claimSound);
        Moments.Current.Begin(MomentRank.Claim, ClaimTime);
        TaskCardMotion.Leap(_canvas);
        _isNext = true;
        GetMissionReward?.Invoke();
    }
}

namespace Tidemark.Game;

// The other side of the task card, with the reward.
public sealed partial class TaskCard
{
    private const string Placement = "ad_interstitial_tutorial_get_reward";

    private const float ClaimTime = 0.6f;                   // seconds; the player watches his reward, and nothing else comes up
    private const float Memory = 5;                         // seconds; a player who has asked for the reward so recently gets it without another click

    [Authored] private LocalizedTextModule _done = null!;

    private bool _isClaimed;
    private bool _isAwaited;                                // the mission is done, so its reward is shown, or soon will be
    private double? _askedAt;                               // when a key or a click has asked for a reward that was not shown yet
    private bool _isWanted;                                 // the player has asked for the reward just before it was shown
    private Rect _left;                                     // where the card was before it made room for speech, in pixels

    /// <summary>The mission is done, and its reward comes as soon as there is time for it.</summary>
    public void AwaitReward() => _isAwaited = true;

    /// <summary>Turns the card over to the reward, as soon as no celebration keeps the player's eye.</summary>
    /// <param name="delay">Seconds in which the player sees the bar fill. If the mission was done before it began, he reads what it asked for.</param>
    public void MakePerformed(float delay)
    {
        IsPerformed = _isAwaited = true;
        Eye.WhenFree(this, MomentRank.Claim, Attention.None, TurnOver, delay);
    }

    /// <summary>Lets a hand point at the card for the first reward since the game was started, unless the player uses keys.</summary>
    public void ShowCardTutorial()
    {
        if (IsPerformed)
            TaskCardMotion.PointAtFirstReward(_rewardViewButton.Transform);
    }

    protected override void OnUpdate()
    {
        // While the reward waits, the player may change between keys and mouse: the card names what he uses.
        if (IsTurned)
            SayHowToClaim();
        else if (_isAwaited)
            _askedAt = FocusFrame.IsWavingOn || IsMissed() ? World.Clock.Time : _askedAt;
        else if (Guide.Current.FirstSite is var site && site != _firstSite)
            Describe(site);
    }

    /// <summary>Whether the player clicks where the card was a moment ago: he means its reward.</summary>
    private bool IsMissed()
    {
        if (Eye.IsOn(Attention.Screen))
            return false;
        foreach (var change in World.Input.PointerChanges)
        {
            if (change.Phase == PointerPhase.Pressed && _left.Contains(change.Position))
                return true;
        }
        return false;
    }

    private bool ComesByItself => _task.IsAutoGetReward || _isWanted;

    // The card asks for no click if the player gets the reward without one.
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
        // Some gifts come already when the mission's land rises from the sea. The card does not show these: the player may have opened them by now.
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

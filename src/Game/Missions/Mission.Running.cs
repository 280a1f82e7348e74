namespace Tidemark.Game;

// From the start of a mission to the experience that it pays.
public sealed partial class Mission
{
    private const float MessageDelay = 0.2f;                // seconds
    private const float RewardDelay = 0.4f;                 // seconds
    private const float KnownRewardDelay = 1.9f;            // seconds, if the mission was done before the card showed it: the player first reads the card
    private const float IntroductionTime = 120;             // seconds for which the things that a mission has brought count as new

    private GameSession? _session;
    private double _start;
    private float _rewardDelay;

    /// <summary>Whether the mission's things in this level, such as a site, still count as new.</summary>
    public bool IsIntroducing => _link is { HasInteractableObjects: true } && Condition is { WasPerformed: false } && World.Clock.Time < _start + IntroductionTime;

    /// <summary>Called when the mission begins, and again whenever the player comes to a level where the mission goes on.</summary>
    public void StartMission()
    {
        if (Condition is not { } condition)
            return;
        _start = World.Clock.Time;
        Announce();
        if (GameSettings.Instance.GetNewMissionTarget(Id) is var target and > 0)
            condition.TargetValue = target;
        condition.Initialize(Id, _link, _useCachedState, _ignorePreviousReachedTarget);
        condition.Performed -= OnConditionPerformed;
        condition.Performed += OnConditionPerformed;
        // The card is filled first: if the mission is done already, the card is asked at once to turn over.
        FillCard(condition);
        _rewardDelay = condition.WasPerformed ? KnownRewardDelay : RewardDelay;
        if (condition.WasPerformed)
            OnConditionPerformed();
        else
            ShowWay(condition);
        if (_forcedChestMoneyXFactor)
            Save.ForcedChestMoneyXFactor = true;
    }

    private void Announce()
    {
        var save = Save;
        save.LevelIndex = _index;
        save.CurrentTutorial = Id;
        save.CurrentTutorialTrackId = TrackingId;
        if (FromMainProgression)
        {
            AnalyticsHelper.TrackLevelStarted(LevelNumber, TrackingId);
            AnalyticsHelper.TrackLevelStageStarted(TrackingId);
        }
        if (save.WasTutorialTracked(TrackingId))
            return;
        AnalyticsHelper.LevelResourceState(LevelNumber, TrackingId);
        save.TutorialWasTracked(TrackingId);
    }

    private void FillCard(MissionCondition condition)
    {
        LeaveSession();
        _session = GameSession.Instance;
        if (_session is null)
            return;
        _session.InitializeTaskCard(new TaskCardData
        {
            TargetIcon = Icon,
            DescriptionKey = _descriptionKey,
            CurrentValue = condition.CurrentValue,
            TargetValue = condition.TargetValue,
            TipAction = _showAction,
            LevelNumber = LevelNumber,
            IsUpgradeMission = _upgradeMission,
            DescriptionTargetValue = condition.DescriptionTargetValue,
            Experience = FindExperience(condition),
            PrizeIcon = FindPrize(out var amount),
            PrizeAmount = amount,
            IsPrizeClaimed = _additionalHideActions.Exists(static action => action is SpawnOfferResourceMissionAction),
            IsDoneAlready = condition.WasPerformed,
            IsAutoGetReward = _isAutoGetReward,
        });
        _session.MissionCompleted += OnConditionCompleted;
    }

    private void LeaveSession()
    {
        if (_session.IsAlive())
            _session.MissionCompleted -= OnConditionCompleted;
        _session = null;
    }

    private void ShowWay(MissionCondition condition)
    {
        _showAction?.SetTarget(_link?.CameraFocus, GetCameraFocus);
        Guide.Current.Begin(condition, _showAction);
        if (_showAction is null)
        {
            Show();
            FinishShowAction();
            return;
        }
        StopPointing();
        condition.ShouldUpdateHintArrow += UpdateHints;
        condition.ShouldHideHintArrow += _showAction.RemoveHints;
        _showAction.Execute(Show, FinishShowAction, useDelay: true);
    }

    private void UpdateHints()
    {
        _showAction!.RemoveHints();
        _showAction.TryShowHints();
    }

    /// <summary>Removes the arrow. The condition can no longer bring it back.</summary>
    private void StopPointing()
    {
        if (_showAction is null || Condition is not { } condition)
            return;
        condition.ShouldUpdateHintArrow -= UpdateHints;
        condition.ShouldHideHintArrow -= _showAction.RemoveHints;
        _showAction.RemoveHints();
    }

    private void Show()
    {
        foreach (var action in _additionalShowActions)
            action.Execute();
        _link?.Show();
    }

    private void FinishShowAction()
    {
        if (!Save.TryShowVipScreen())
            GameSession.Instance?.OnTutorialStarted(Id);
    }

    private void OnConditionPerformed()
    {
        _link?.SetPreviewObjectsVisibility(false);
        _session?.AwaitReward();
        if (_link?.MessageHandler is { } handler && !string.IsNullOrWhiteSpace(handler.Text))
            this.Delayed(() => handler.ShowMassage(ShowReward, begun: () => _session?.HideCard()), MessageDelay);
        else
            ShowReward();
        StopPointing();
        Performed?.Invoke(this);
    }

    private void ShowReward()
    {
        if (_session.IsAlive())
            _session.MakeTaskCardPerformed(_rewardDelay);
    }

    private void OnConditionCompleted()
    {
        LeaveSession();
        var (save, experience) = (Save, PromiseReward(out var reward));
        if (_hideAction is null)
            Unlock();
        else
            _hideAction.Execute(Unlock, useDelay: true);
        Complete();
        save.Settle(experience, reward);
        save.XP += reward;
    }

    /// <summary>Notes the whole reward in the save as earned, so that no crash can take it.</summary>
    private Debt PromiseReward(out int reward)
    {
        // The reward is the experience that was held back for the mission, or the usual one if that is more.
        reward = Math.Max(GameSettings.Instance.MissionXP, Save.TutorialXP);
        Save.TutorialXP = 0;
        foreach (var action in _additionalHideActions)
            action.Promise();
        return Save.Owe(new Debt { IsExperience = true, Amount = reward, From = Id });
    }

    private void Unlock()
    {
        foreach (var action in _additionalHideActions)
            action.Execute();
    }

    private void Complete()
    {
        if (FromMainProgression)
            AnalyticsHelper.TrackLevelCompleted(LevelNumber, TrackingId);
        Save.TutorialWasCompleted(Id);
        Save.RecalculateStoreScreenRewardStep();
        _link?.Complete();
        // A mission marks the upgrade that it asks for. It has to remove the mark before the next mission begins, as that one may ask for the same upgrade.
        Condition?.DeInitialize();
        Completed?.Invoke(this);
    }
}

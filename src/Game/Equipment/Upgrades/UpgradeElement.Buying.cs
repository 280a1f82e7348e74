using System.Numerics;

namespace Tidemark.Game;

// If the settings allow it, cheap levels can also be had for a ticket or a video. Then two small buttons replace the large one.
public sealed partial class UpgradeElement
{
    private const float LevelHeight = 10;           // units above the icon, where the text with the new level appears

    [Authored] private CurrencyButtonView _moneyButtonView = null!;
    [Authored] private CurrencyButtonModule _currencyButtonModule = null!;
    [Authored] private SceneObject _twoButtonsBase = null!;
    [Authored] private CurrencyButtonView _moneyButtonView2 = null!;
    [Authored] private CurrencyButtonModule _currencyButtonModule2 = null!;
    [Authored] private TicketRewardedVideoButtonModule? _ticketRewardedVideoButtonModule;
    [Authored] private AudioClip? _levelSfx;

    private CurrencyButtonModule MoneyButton => _currencyButtonModule.SceneObject.IsActive ? _currencyButtonModule : _currencyButtonModule2;

    public void UpdateButtons()
    {
        var cost = _upgradeDescriptor!.GetNextLevelPrice();
        _moneyButtonView.Init((int)Currency.Money, cost);
        _currencyButtonModule.Init((int)Currency.Money, cost);
        _moneyButtonView2.Init((int)Currency.Money, cost);
        _currencyButtonModule2.Init((int)Currency.Money, cost);
        var hasChoice = Settings.UpgradesForVideoEnable && cost < Settings.UpgradesForVideoMax;
        _twoButtonsBase.SetActive(hasChoice);
        _moneyButtonView.SceneObject.SetActive(!hasChoice);
    }

    /// <summary>Raises the level, after the caller has taken the price.</summary>
    public void AddLevel()
    {
        var save = GameSaveData.Current;
        // Checked before the level rises, because that may end the mission.
        var isForMission = IsAskedFor;
        var level = save.AddLevel(Type);
        var experience = Settings.GetXPForToolLevel(level);
        if (isForMission)
            save.TutorialXP += experience;
        else
            save.XP += experience;
        Celebrate(level);
    }

    public void AddLevelAndUpdateButtons()
    {
        AddLevel();
        UpdateButtons();
    }

    /// <summary>Gives the focus to the button that buys the next level.</summary>
    public void Focus() => World.Ui.Focus.Choose(MoneyButton.Button!);

    /// <summary>Points at the button that takes money.</summary>
    public void ShowTutorialTip()
    {
        if (TutorialController.Instance is not { } pointers)
            return;
        pointers.HideAll();
        pointers.ClickTutorial.ShowBindedToUiObject(MoneyButton.Transform, ClickTutorial.BelowMiddle, 0);
    }

    protected override void OnCreated()
    {
        foreach (var button in (ReadOnlySpan<CurrencyButtonModule>)[_currencyButtonModule, _currencyButtonModule2])
        {
            button.SuccessPurchase += OnPaid;
            button.NotEnough += OnNotEnough;
        }
        _lock.OnClick += static () => NotEnough.Locked("upgrade_locked_key");
        if (_ticketRewardedVideoButtonModule is not { } offer)
            return;
        (offer.AdsPlacement, offer.TicketPlacement) = ("home_mfzs", "UpgradeSkill");
        offer.TicketAdUseCompleted += OnOfferCompleted;
    }

    private void OnPaid()
    {
        TutorialController.Instance?.HideAll();
        AdsService.ShowInterstitial("ad_interstitial_upgrade_item", () =>
        {
            FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
            AddLevelAndUpdateButtons();
        });
    }

    private void OnNotEnough(int missing)
    {
        TutorialController.Instance?.HideAll();
        NotEnough.Money();
    }

    private void OnOfferCompleted(bool usedTicket, bool isWatched)
    {
        if (!isWatched)
            return;
        TutorialController.Instance?.HideAll();
        AddLevelAndUpdateButtons();
    }

    private void Celebrate(int level)
    {
        SoundFennelger.Instance?.PlaySfx(_levelSfx);
        var icon = _icon.Transform;
        World.Tweens.Kill(icon);
        icon.LocalScale = Vector3.One;
        icon.DOBounceSimple(1.25f, 0.3f).SetUnscaled();
        ChangeFlyingCounter.Create(level, icon.TransformPoint(new Vector3(0, LevelHeight, 0)), GetComponentInParent<UpgradeScreen>()?.Transform ?? Transform, LocalizationService.Instance.GetLocalizedString("lv_sign_key"), outline: true);
    }
}

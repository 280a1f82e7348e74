namespace Tidemark.Game;

/// <summary>Improves one building while the player stands at it.</summary>
public sealed class UpgradePopup : HoveringPopup, IUpgradeRewardButtonHandler, IBackButtonHandler
{
    [Authored] private Box _card = null!;
    [Authored] private UpgradeElement _element = null!;
    [Authored] private TimerRewardedButton _timerRewardedButton = null!;
    [Authored] private Button _touchBlocker = null!;
    [Authored] private LoomButton _closeButton = null!;

    protected override Box Face => _card;

    public static UpgradePopup Create(UpgradeType type)
    {
        var popup = UpgradePopupFactory.Instance.Create();
        popup.Initialize(type);
        return popup;
    }

    public void Initialize(UpgradeType type)
    {
        _element.Initialize(type);
        _timerRewardedButton.Initialize(this, "home_mfzs", "UpgradeScreen", "upgrade_screen_reward_button");
        // The button for free coins is ready at every opening, even if it still rests in the workshop: each use costs a ticket or a video.
        _timerRewardedButton.SetRewardState();
        Show();
    }

    public int GetRewardButtonValue() => GameSettings.Instance.GetUpgradeScreenMoneyReward(GameSaveData.Current.UpgradeScreenMoneyRewardUseCount);

    public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => Hide();

    protected override void OnCreated()
    {
        _touchBlocker.Clicked += Hide;
        _closeButton.OnClick += Hide;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UserInputService.Instance?.AddBackButtonHandler(this);
    }

    protected override void OnDisabled()
    {
        UserInputService.Instance?.RemoveBackButtonHandler(this);
        base.OnDisabled();
    }
}

namespace Tidemark.Game;

/// <summary>Improves one building while the player stands at it.</summary>
public sealed class UpgradePopup : HoveringPopup, IUpgradeRewardButtonHandler
{
    [Authored] private Box _card = null!;
    [Authored] private UpgradeElement _element = null!;
    [Authored] private TimerRewardedButton _timerRewardedButton = null!;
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
        // Elsewhere the player has to wait before this button gives him coins again. Here it is ready each time the popup opens.
        _timerRewardedButton.SetRewardState();
        Show();
    }

    public int GetRewardButtonValue() => GameSettings.Instance.GetUpgradeScreenMoneyReward(GameSaveData.Current.UpgradeScreenMoneyRewardUseCount);

    protected override void OnCreated() => _closeButton.OnClick += Hide;
}

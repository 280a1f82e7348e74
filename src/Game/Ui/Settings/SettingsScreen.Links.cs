using Tidemark.Game.Edition;
using Platform = Tidemark.Game.Edition.Platform;

namespace Tidemark.Game;

// What leads out of the game, and the switch for testers.
public sealed partial class SettingsScreen
{
    [Authored] private LoomButton _restorePurchasesButton = null!;
    [Authored] private LoomButton _gdprButton = null!;              // withdraws the consent to keep data about the player
    [Authored] private LoomButton _privacyPolicyButton = null!;     // privacy policy of Zephkit, the publisher's kit
    [Authored] private LoomButton _yinsizhengceBtn = null!;         // privacy policy of the game
    [Authored] private LoomButton _yonghuxieyiBtn = null!;          // user agreement
    [Authored] private LoomButton _moregameBtn = null!;
    [Authored] private LoomButton _changeAdsStatus = null!;
    [Authored] private LoomButton _quitButton = null!;              // for a player who uses the mouse alone

    private void InitLinks()
    {
        if (PausesGame)
        {
            _restorePurchasesButton.SceneObject.SetActive(false);
            _gdprButton.SceneObject.SetActive(false);
        }
        _restorePurchasesButton.OnClick += () => IapServiceHelper.RestorePurchases(null);

        var link = Zephkit.Current.Pages.PrivacyPolicyLink;
        _privacyPolicyButton.SceneObject.SetActive(link.Length > 0);
        _privacyPolicyButton.OnClick += () => World.Platform.Window.OpenLink(link);

        _yinsizhengceBtn.OnClick += () =>
        {
            Log.Info("隐私政策按钮响应事件");
            Platform.OpenPrivacyPolicy();
        };
        _yonghuxieyiBtn.OnClick += () =>
        {
            Log.Info("用户协议按钮响应事件");
            Platform.OpenUserAgreementByWeb();
        };
        _moregameBtn.SceneObject.SetActive(GameTest.isOppoChanel);
        _moregameBtn.OnClick += () =>
        {
            Log.Info("更多精彩");
            Tessel.Current.Pay.OpenMoreGame();
        };
        _quitButton.OnClick += GameHudManager.ShowExitGame;
        _changeAdsStatus.SceneObject.SetActive(GameTest.isEnabled);
        _changeAdsStatus.OnClick += () =>
        {
            GameTest.isSkipVideoAd = !GameTest.isSkipVideoAd;
            GameTest.isSkipPlaqueAd = !GameTest.isSkipPlaqueAd;
        };
    }
}

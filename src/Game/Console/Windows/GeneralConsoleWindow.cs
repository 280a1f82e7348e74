using System.Globalization;

namespace Tidemark.Game;

/// <summary>General switches, and facts about the player's subscription.</summary>
public sealed class GeneralConsoleWindow : CustomConsoleWindow, IConsoleOpeningHandler
{
    private readonly ConsoleToggle _enableVibro;
    private readonly ConsoleToggle _enableMusic;
    private readonly ConsoleToggle _enableSfx;
    private readonly StringDropdown? _localization;
    private readonly ConsoleText _subscription;
    private readonly ConsoleText _subscriptionExpire;
    private readonly ConsoleText _subscriptionTimestamp;

    public GeneralConsoleWindow(DevConsole console)
    {
        Caption = "General";
        var switches = this.AddColumnsLayout().SetColumnsCount(2);
        switches.AddToggleProperty("UI").SetValue(true).AddValueChangedHandler(toggle =>
        {
            GameManager.Instance?.HideUI = !toggle.Value;
            console.IsOverlayVisible = toggle.Value;
        });
        _enableVibro = switches.AddToggleProperty("Vibro").AddValueChangedHandler(static toggle =>
            HapticService.Instance.IsEnabled = GameSaveData.Current.IsHapticEnabled = toggle.Value);
        _enableMusic = switches.AddToggleProperty("Music").AddValueChangedHandler(static toggle =>
            AudioService.Instance.MuteMusic = GameSaveData.Current.MuteMusic = !toggle.Value);
        _enableSfx = switches.AddToggleProperty("SFX").AddValueChangedHandler(static toggle =>
            AudioService.Instance.MuteSfx = GameSaveData.Current.MuteSfx = !toggle.Value);
        AddSimulations(switches);
        if (LocalizationService.Instance is { IsReady: true, IsEnabled: true } texts)
            _localization = AddLanguages(texts);
        _subscription = this.AddLabelProperty("Has subscription", "");
        _subscriptionExpire = this.AddLabelProperty("Subscription expire", "");
        _subscriptionTimestamp = this.AddLabelProperty("ZK subscription ts", "");
    }

    public void OnConsoleOpening()
    {
        _enableMusic.Value = !AudioService.Instance.MuteMusic;
        _enableSfx.Value = !AudioService.Instance.MuteSfx;
        _enableVibro.Value = HapticService.Instance.IsEnabled;
        _localization?.Value = LocalizationService.Instance.CurrentCultureName;
        _subscription.Text = IapServiceHelper.HasAnySubscription().ToString();
        _subscriptionExpire.Text = IapServiceHelper.SubscriptionExpirationTime.ToString("G", CultureInfo.InvariantCulture);
        _subscriptionTimestamp.Text = Zephkit.Current.Core.SubscriptionExpiration.ToString(CultureInfo.InvariantCulture);
    }

    private static void AddSimulations(ConsoleColumnsLayout switches)
    {
        if (AdsService.Instance is IAdsServiceDevTools adverts)
        {
            switches.AddToggleProperty("Ads simulation")
                .SetValue(adverts.SimulateInterstitialImpressions || adverts.SimulateRewardedVideoImpressions || adverts.SimulateBannerImpressions)
                .AddValueChangedHandler(toggle =>
                    adverts.SimulateInterstitialImpressions = adverts.SimulateRewardedVideoImpressions = adverts.SimulateBannerImpressions = toggle.Value);
        }
        var settings = GameSettings.Instance.DevelopmentBuildSettings;
        switches.AddToggleProperty("IAP simulation").SetValue(settings.IsInAppPurchaseSimulationEnabled)
            .AddValueChangedHandler(toggle => settings.IsInAppPurchaseSimulationEnabled = toggle.Value);
    }

    private StringDropdown AddLanguages(LocalizationService texts) => this.AddStringDropdownProperty("Localization")
        .AddItems(texts.GetSupportedCultures().Select(static culture => (culture.Name, culture.DisplayName)))
        .AddValueChangedHandler(static chosen => LocalizationService.Instance.SetCurrentCulture(chosen.Value!));
}

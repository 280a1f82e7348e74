namespace Tidemark.Game;

/// <summary>Switches that only help developers.</summary>
public sealed class DevelopmentBuildSettings
{
    [Authored] private bool _enableDevConsole = true;
    [Authored] private bool _simulateAdsImpressions;
    [Authored] private bool _simulateInAppPurchase;

    public bool IsDevConsoleEnabled { get => _enableDevConsole; set => _enableDevConsole = value; }
    public bool IsAdsSimulationEnabled { get => _simulateAdsImpressions; set => _simulateAdsImpressions = value; }

    /// <summary>Works only in a development build.</summary>
    public bool IsInAppPurchaseSimulationEnabled { get => _simulateInAppPurchase; set => _simulateInAppPurchase = value; }

    public void ResetToDefault() => (_enableDevConsole, _simulateAdsImpressions, _simulateInAppPurchase) = (true, false, false);
}

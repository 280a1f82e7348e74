namespace Tidemark.Game;

/// <summary>What purchases need of the game around them.</summary>
internal static class IapServiceSupport
{
    private const float MessageTime = 2;                // seconds

    public static bool UserInputEnabled
    {
        get => UserInputService.Instance?.IsEnabled ?? true;
        set
        {
            if (UserInputService.Instance is { } input)
                input.IsEnabled = value;
        }
    }

    /// <summary>Whether every purchase succeeds without a payment, for testers.</summary>
    public static bool InAppPurchaseSimulationEnabled =>
        GameSettings.Instance is { IsDevelopmentBuild: true, DevelopmentBuildSettings.IsInAppPurchaseSimulationEnabled: true };

    public static IAlert ShowLoadingIndicator(string message, string localizationKey) => AlertsService.Instance.ShowLoadingIndicator(message, localizationKey);
    public static void ShowMessage(string message, string localizationKey) => AlertsService.Instance.ShowMessage(message, localizationKey, MessageTime);

    /// <summary>Runs a callback so that an error in it cannot stop the purchase.</summary>
    public static void CallSafely<T>(Action<T>? callback, T result)
    {
        try
        {
            callback?.Invoke(result);
        }
        catch (Exception error)
        {
            Log.Error($"Somebody could not stand this: {result}", error);
        }
    }
}

namespace Tidemark.Game;

/// <summary>What the game asks of the purchase service.</summary>
public static class IapServiceHelper
{
    private const float HintTime = 1;

    /// <summary>Hands over again what was bought on another device. This store knows of nothing.</summary>
    public static void RestorePurchases(Action<RestorePurchasesResultCode>? callback)
    {
        AlertsService.Instance.ShowHint("Failed to restore purchases.", "restore_failed_key", HintTime);
        callback?.Invoke(RestorePurchasesResultCode.NotSupported);
    }
}

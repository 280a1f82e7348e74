namespace Tidemark.Game;

/// <summary>What the player is told while purchases are restored, and the callback for the result.</summary>
public sealed class RestorePurchasesOptions
{
    public RestorePurchasesOperationAlerts Alerts { get; set; } = RestorePurchasesOperationAlerts.All;

    /// <summary>Called once at most.</summary>
    public Action<RestorePurchasesResult>? Callback { get; set; }

    public bool IsInProgressAlertEnabled => Alerts.HasFlag(RestorePurchasesOperationAlerts.InProgress);
    public bool IsSuccessAlertEnabled => Alerts.HasFlag(RestorePurchasesOperationAlerts.Success);
    public bool IsFailedAlertEnabled => Alerts.HasFlag(RestorePurchasesOperationAlerts.Failed);
    public bool IsNothingToRestoreAlertEnabled => Alerts.HasFlag(RestorePurchasesOperationAlerts.NothingToRestore);
}

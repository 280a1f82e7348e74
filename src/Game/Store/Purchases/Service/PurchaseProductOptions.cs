namespace Tidemark.Game;

/// <summary>The product to buy, and the callback for the result.</summary>
public sealed class PurchaseProductOptions
{
    public const PurchaseProductOperationAlerts DefaultAlerts =
        PurchaseProductOperationAlerts.InProgress | PurchaseProductOperationAlerts.Failed | PurchaseProductOperationAlerts.Deferred;

    public string ProductId { get; set; } = "";
    public PurchaseProductOperationAlerts Alerts { get; set; } = DefaultAlerts;

    /// <summary>Called once at most.</summary>
    public Action<PurchaseProductResult>? Callback { get; set; }

    public bool IsInProgressAlertEnabled => Alerts.HasFlag(PurchaseProductOperationAlerts.InProgress);
    public bool IsSuccessAlertEnabled => Alerts.HasFlag(PurchaseProductOperationAlerts.Success);
    public bool IsFailedAlertEnabled => Alerts.HasFlag(PurchaseProductOperationAlerts.Failed);
    public bool IsDeferredAlertEnabled => Alerts.HasFlag(PurchaseProductOperationAlerts.Deferred);
}

namespace Tidemark.Game;

/// <summary>Lets the player give a worker another job. The button for it hovers over the worker, or over the gem mine in which he works.</summary>
public sealed class WorkerControlHandler : HoveringOffer
{
    [Authored] private Transform? _anchor;

    private SettlementWorkersHandler? _settlementWorkersHandler;

    /// <summary>The house of the worker; null while there is no worker.</summary>
    public SettlementWorkersHandler? SettlementWorkersHandler
    {
        get => _settlementWorkersHandler;
        set
        {
            _settlementWorkersHandler = value;
            ShowButton();
        }
    }

    protected override bool IsOffered => _settlementWorkersHandler.IsAlive();

    protected override HoveringOfferButton CreateButton() => WorkerControlButton.Create(_settlementWorkersHandler!, _anchor ?? Transform);
    protected override HoveringPopup CreatePopup() => WorkerTypeSelectionPopup.Create(_settlementWorkersHandler!, _anchor ?? Transform);

    /// <summary>The worker stands still while the popup is open, or the popup would run from the mouse.</summary>
    protected override void OnPopupChanged(bool isOpen) => GetComponentInParent<NavAgent>()?.IsStopped = isOpen;
}

namespace Tidemark.Game;

/// <summary>Offers to open a closed gate at once when the hero comes there.</summary>
public sealed class SkipButtonHandler : ResourceCollectorTrigger, ISkipButtonHandler
{
    [Authored] private Transform? _anchor;          // where the button hovers; null for this object

    private SkipButton? _skipButton;
    private string _adsPlacement = "";
    private string _ticketPlacement = "";
    private bool _isInitialized;
    private Action? _skipAction;

    /// <summary>Called while the gate is closed.</summary>
    /// <param name="skipAction">Ends the waiting time.</param>
    /// <param name="adsPlacement">The placement of the video; without one nothing is offered.</param>
    public void Initialize(Action skipAction, string adsPlacement, string ticketPlacement)
    {
        (_skipAction, _adsPlacement, _ticketPlacement, _isInitialized) = (skipAction, adsPlacement, ticketPlacement, true);
        // The hero may stand here already.
        if (Targets.Count > 0)
            ShowButton();
    }

    public void Deinitialize()
    {
        HideButton();
        _isInitialized = false;
    }

    public void ShowButton()
    {
        if (_skipButton is null && !string.IsNullOrWhiteSpace(_adsPlacement) && GameSession.Instance is not { IsRunning: false })
            _skipButton = SkipButton.Create(this, _adsPlacement, _ticketPlacement, _anchor ?? Transform);
    }

    public void HideButton()
    {
        if (_skipButton.IsAlive())
            _skipButton.HideAndDestroy();
        _skipButton = null;
    }

    public void Skip()
    {
        _skipAction?.Invoke();
        Deinitialize();
    }

    // The button lies in the HUD, and nobody else would take it away.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButton();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_isInitialized)
            ShowButton();
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (_isInitialized)
            HideButton();
    }
}

namespace Tidemark.Game;

/// <summary>Offers a button while the hero stands here. The button opens a popup.</summary>
public abstract class HoveringOffer : ResourceCollectorTrigger
{
    private HoveringOfferButton? _button;
    private HoveringPopup? _popup;

    protected abstract bool IsOffered { get; }

    /// <summary>Whether the popup stays when this place is switched off.</summary>
    protected virtual bool KeepsPopup => false;

    protected abstract HoveringOfferButton CreateButton();
    protected abstract HoveringPopup CreatePopup();

    /// <summary>Called when the popup has opened, and when it closes.</summary>
    protected virtual void OnPopupChanged(bool isOpen) { }

    protected override void OnBeginInteraction(ResourceCollector target) => ShowButton();

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (Targets.Count > 0)
            return;
        HideButton();
        HidePopup();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Release(ref _button)?.Destroy();
        var popup = Release(ref _popup);
        if (!KeepsPopup)
            popup?.Destroy();
    }

    /// <summary>Call this when something new is offered: the hero may stand here already.</summary>
    protected void ShowButton()
    {
        if (_button is not null || _popup is not null || Targets.Count == 0 || !IsOffered)
            return;
        _button = CreateButton();
        _button.Processed += OnProcessed;
    }

    protected void HideButton() => Release(ref _button)?.HideAndDestroy();
    protected void HidePopup() => Release(ref _popup)?.Hide();

    private void OnProcessed(HoveringOfferButton button)
    {
        // In a new level the play may not have begun yet. Then it begins now.
        GameManager.Instance?.RunLevel();
        HideButton();
        _popup = CreatePopup();
        _popup.PopupClosed += OnPopupClosed;
        OnPopupChanged(isOpen: true);
    }

    private void OnPopupClosed(HoveringPopup popup)
    {
        Release(ref _popup);
        if (IsActiveAndEnabled)
            ShowButton();
    }

    private HoveringOfferButton? Release(ref HoveringOfferButton? button)
    {
        var released = button.IsAlive() ? button : null;
        released?.Processed -= OnProcessed;
        button = null;
        return released;
    }

    private HoveringPopup? Release(ref HoveringPopup? popup)
    {
        var released = popup.IsAlive() ? popup : null;
        released?.PopupClosed -= OnPopupClosed;
        if (popup is not null)
            OnPopupChanged(isOpen: false);
        popup = null;
        return released;
    }
}

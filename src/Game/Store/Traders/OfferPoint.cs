namespace Tidemark.Game;

/// <summary>A place with an offer. A button for it hovers there while the hero is near.</summary>
public abstract class OfferPoint : ResourceCollectorTrigger
{
    [Authored] private Transform? _anchor;                          // the place over which the button hovers; null for this place itself
    [Authored] private bool _availableAfterDelay = true;            // whether the place offers nothing for a moment after it has appeared

    private IHoveringButton? _button;
    private Routine? _waiting;                                      // shows the button later, if the hero stays

    public Transform Anchor => _anchor ?? Transform;

    /// <summary>Whether there is an offer just now.</summary>
    public abstract bool IsAvailable { get; }

    /// <summary>Whether the place has only just appeared, and leaves the hero alone.</summary>
    public bool IsBlocked { get; private set; }

    protected bool IsButtonSeen => _button is { IsSeen: true };

    /// <summary>Seconds for which a place leaves the hero alone after it has appeared.</summary>
    protected virtual float BlockTime => 0.1f;

    public void ShowButton()
    {
        if (EngineObject.Exists(_button))
            return;
        NewOffer.Note(GetType().Name);
        _button = CreateButton();
    }

    public void HideButton()
    {
        _waiting?.Stop();
        if (_button is null)
            return;
        if (EngineObject.Exists(_button))
            _button.HideAndDestroy();
        _button = null;
    }

    protected abstract IHoveringButton CreateButton();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        IsBlocked = _availableAfterDelay;
        if (IsBlocked)
            StartRoutine(Unblock());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButton();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (!IsAvailable)
            return;
        if (NewOffer.MayCome(GetType().Name))
            ShowButton();
        else
            _waiting = StartRoutine(ShowIfHeStays(target));
    }

    protected override void OnEndInteraction(ResourceCollector target) => HideButton();

    private IEnumerator<Wait> ShowIfHeStays(ResourceCollector visitor)
    {
        yield return Wait.Until(() => visitor.RestTime > Intent.Staying || FocusFrame.IsWavingOn);
        ShowButton();
    }

    private IEnumerator<Wait> Unblock()
    {
        yield return Wait.Seconds(BlockTime);
        IsBlocked = false;
    }
}

namespace Tidemark.Engine;

/// <summary>Something to click. It takes presses also while it may not be clicked, so that nothing behind it gets them.</summary>
public class Button : Component, INeedsBox, IPointerDown, IPointerUp, IPointerClick
{
    [Authored(IsMain = true)] private bool _isInteractable = true;

    public event Action? Clicked;

    /// <summary>Whether the button itself allows clicks. Groups around it may still forbid them.</summary>
    public virtual bool IsInteractable { get => _isInteractable; set => _isInteractable = value; }

    /// <summary>Whether a click would count now.</summary>
    public bool CanBeUsed => IsActiveAndEnabled && IsInteractable && Group.LetsInteract(this);

    public bool IsPressed { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer) => IsPressed = true;
    public virtual void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        // At the end of a drag the release is no click.
        if (CanBeUsed && !pointer.IsUsed)
            Click();
    }

    /// <summary>Derived classes add here what else a click does.</summary>
    protected virtual void Click() => Clicked?.Invoke();

    protected internal override void OnCreated()
    {
        // The hit area lets clicks count where nothing is drawn.
        if (!TryGetComponent<Graphic>(out _))
            SceneObject.AddComponent<HitArea>();
    }

    protected internal override void OnDisabled() => IsPressed = false;
}

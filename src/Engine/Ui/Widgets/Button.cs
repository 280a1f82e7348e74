namespace Tidemark.Engine;

/// <summary>Something to click. It takes presses also while it may not be clicked, so that nothing behind it gets them.</summary>
public class Button : Component, INeedsBox, IPointerDown, IPointerUp, IPointerClick
{
    [Authored(IsMain = true)] private bool _isInteractable = true;

    /// <summary>Called when the button is pressed and released, while <see cref="CanBeUsed"/>.</summary>
    public event Action? Clicked;

    /// <summary>Whether the button itself allows clicks. Groups around it may still forbid them.</summary>
    public virtual bool IsInteractable { get => _isInteractable; set => _isInteractable = value; }

    /// <summary>Whether a click would count now.</summary>
    public bool CanBeUsed => IsActiveAndEnabled && IsInteractable && Group.LetsInteract(this);

    /// <summary>Whether the button is held down.</summary>
    public bool IsPressed { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer) => IsPressed = true;
    public virtual void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        // After a drag the release is not a click, but only the end of the drag.
        if (CanBeUsed && !pointer.IsUsed)
            Click();
    }

    /// <summary>Does what a click does.</summary>
    protected virtual void Click() => Clicked?.Invoke();

    protected internal override void OnCreated()
    {
        // Touches count in the whole box, whatever is drawn in it.
        if (!TryGetComponent<Graphic>(out _))
            SceneObject.AddComponent<HitArea>();
    }

    protected internal override void OnDisabled() => IsPressed = false;
}

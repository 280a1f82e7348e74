using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small window over the running level, which a <see cref="HoveringOfferButton"/> opens. A touch elsewhere closes it.</summary>
public abstract class HoveringPopup : FactoryProduct, IBackButtonHandler
{
    private const float ShowTime = 0.3f;            // seconds
    private const float HideTime = 0.2f;

    [Authored] private Group _canvasGroup = null!;

    private readonly AirPlace _air = new(AirRank.Window);

    private InputAction? _touch;
    private bool _isHiding;

    /// <summary>Raised when the popup has shrunk away.</summary>
    public event Action<HoveringPopup>? PopupClosed;

    /// <summary>Whether the popup is there and not closing.</summary>
    public bool IsOpen => !_isHiding && IsActiveAndEnabled;

    protected Group Group => _canvasGroup;

    /// <summary>The part of the popup that is seen.</summary>
    protected virtual Box Face => _canvasGroup.GetComponent<Box>()!;

    public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => Hide();

    public void Hide()
    {
        if (_isHiding)
            return;
        _isHiding = true;
        _canvasGroup.IsInteractable = false;
        World.Tweens.Kill(this);
        _canvasGroup.FadeTo(0, HideTime).SetEase(Ease.OutExpo).SetId(this).SetUnscaled();
        _canvasGroup.Transform.ScaleTo(0, HideTime).SetId(this).SetUnscaled().OnCompleted(() =>
        {
            PopupClosed?.Invoke(this);
            Destroy();
        });
    }

    protected void Show()
    {
        _isHiding = false;
        World.Tweens.Kill(this);
        // A second touch may still be meant for the button that opened the popup.
        _canvasGroup.IsInteractable = FocusFrame.AreKeysInUse;
        (_canvasGroup.Alpha, _canvasGroup.Transform.LocalScale) = (0, Vector3.Zero);
        _canvasGroup.FadeTo(1, ShowTime).SetId(this).SetUnscaled();
        _canvasGroup.Transform.ScaleTo(1, ShowTime).SetEase(Ease.OutBack).SetId(this).SetUnscaled().OnCompleted(() => _canvasGroup.IsInteractable = true);
        FocusFrame.Enter(this);
    }

    protected override void OnEnabled()
    {
        Airspace.Current.Add(_air);
        _touch = GameInputActions.Current.General.Touch;
        _touch.Performed += OnTouched;
        GameInputActions.Current.General.Enable();
        UserInputService.Instance?.AddBackButtonHandler(this);
    }

    protected override void OnDisabled()
    {
        _touch?.Performed -= OnTouched;
        _touch = null;
        GameInputActions.Current.General.Disable();
        UserInputService.Instance?.RemoveBackButtonHandler(this);
        Airspace.Current.Remove(_air);
    }

    protected override void OnLateUpdate()
    {
        _air.Follow(Face);
        _air.IsTaken = !_isHiding;
        // The camera and some offers wait while a hovering button can be pressed. An open popup counts as such a button.
        if (!_isHiding)
            Airspace.Current.NoteButton(_air.Room);
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void OnTouched(InputAction action)
    {
        // While a page lies over the popup, all touches are meant for the page.
        if (action.Read<Touch>() is { Phase: TouchPhase.Began } touch && UIScreenLayout.Screens.Count == 0
            && !(Face.TryGetLocalPoint(touch.Position, UICamera.Instance?.Camera, out var point) && Face.Rect.Contains(point)))
        {
            Hide();
        }
    }
}

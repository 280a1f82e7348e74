using System.Numerics;

namespace Tidemark.Game;

/// <summary>A popup that stands over its place and stays in the window as a whole. It closes on a touch elsewhere.</summary>
public abstract class HoveringWindow : HoveringPopup, IBackButtonHandler
{
    private const float WindowEdge = 30;                    // units that it stays away from the edges of the window

    [Authored] private Box _rectTransform = null!;
    [Authored] private Box _tail = null!;

    private Transform? _anchor;
    private InputAction? _touch;

    public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => Hide();

    /// <summary>Comes up over a place, with all its contents.</summary>
    protected void ShowOver(Transform? anchor)
    {
        _anchor = anchor;
        World.Ui.Layout(_rectTransform);
        Follow();
        Show();
    }

    protected override void OnEnabled()
    {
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
    }

    protected override void OnLateUpdate() => Follow();

    private void OnTouched(InputAction action)
    {
        var touch = action.Read<Touch>();
        if (touch.Phase == TouchPhase.Began && !(_rectTransform.TryGetLocalPoint(touch.Position, UICamera.Instance?.Camera, out var point) && _rectTransform.Rect.Contains(point)))
            Hide();
    }

    /// <summary>Only its tail goes on to the place when that is near the edge.</summary>
    private void Follow()
    {
        if (!_anchor.IsAlive() || Transform.Parent?.GetComponent<Box>() is not { } window || !Helpers.WorldToScreenPoint(_anchor.Position, window, out var place))
            return;
        var (room, own) = (window.Rect, _rectTransform.Rect);
        var lowest = room.Min - own.Min + new Vector2(WindowEdge);
        var highest = Vector2.Max(lowest, room.Max - own.Max - new Vector2(WindowEdge));
        var held = Vector2.Clamp(place, lowest, highest);
        Transform.LocalPosition = new Vector3(held, 0);
        _tail.Position = _tail.Position with { X = Math.Clamp(place.X - held.X, own.Min.X + 2 * WindowEdge, own.Max.X - 2 * WindowEdge) };
    }
}

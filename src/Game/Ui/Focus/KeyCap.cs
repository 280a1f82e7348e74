using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hangs on the button that Space would press in play, so that nobody has to guess it. It is seen only while the keyboard is in use.</summary>
public sealed class KeyCap : Component
{
    private const float Pause = 0.2f;                   // seconds between two looks around
    private const float Sink = 6;                       // units below the button's edge

    [Authored] private Box _cap = null!;

    private Component? _button;
    private float _rest;

    /// <summary>The button on which it hangs now.</summary>
    public Component? Named => _cap.SceneObject.IsActive ? _button : null;

    protected override void OnCreated() => _cap.SceneObject.SetActive(false);

    // After all else has moved.
    protected override void OnLateUpdate()
    {
        _rest -= World.Clock.UnscaledDeltaTime;
        if (_rest <= 0)
        {
            _rest = Pause;
            _button = FocusFrame.IsKeyboardInUse && !FocusFrame.HasKeys && UserInputService.Instance is not { IsEnabled: false } ? World.Ui.Focus.Find(FocusRole.Main) : null;
        }
        var place = _button.IsAlive() && _button.IsActiveAndEnabled && !FocusFrame.HasKeys ? UiFocus.PlaceOf(_button) : default;
        // A reward that is taken shrinks away before the next look.
        var isSeen = place.Size.X > _cap.Size.X * World.Ui.Scale;
        if (isSeen)
        {
            _cap.Position = (new Vector2(place.Center.X, place.Min.Y) - World.Platform.Window.Size / 2) / World.Ui.Scale - Vector2.UnitY * Sink;
        }
        _cap.SceneObject.SetActive(isSeen);
    }
}

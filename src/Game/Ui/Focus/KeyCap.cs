using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Names in play the key for a button, so that nobody has to guess it: Space on the one that it would press, and "Tab, Space" on
/// the one with news: Tab only leads there. Who has gone there reads Space on the one that the frame is on. They are seen only while the
/// keyboard is in use.
/// </summary>
public sealed class KeyCap : Component
{
    private const float Pause = 0.2f;                   // seconds between two looks around
    private const float Grown = 1.7f;                   // heights of the sign that every button has once it is there
    private const float Overlap = 19;                   // units of the button that it covers

    // Where it hangs best, and where else if it would hide a number there.
    private static readonly Vector2[] Sides = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX];

    [Authored] private Box _cap = null!;
    [Authored] private Box _newsCap = null!;

    private Component? _button;
    private Component? _news;
    private float _rest;

    /// <summary>The button that Space is named on now.</summary>
    public Component? Named => _cap.SceneObject.IsActive ? _button : null;

    // The wave that covers the picture leaves no button to press.
    private static bool IsInPlay => !GameHudManager.IsCovered && (!FocusFrame.HasKeys || FocusFrame.IsInMenu);

    protected override void OnCreated()
    {
        _cap.SceneObject.SetActive(false);
        _newsCap.SceneObject.SetActive(false);
    }

    // After all else has moved.
    protected override void OnLateUpdate()
    {
        _rest -= World.Clock.UnscaledDeltaTime;
        if (_rest <= 0)
        {
            _rest = Pause;
            var isInUse = FocusFrame.IsKeyboardInUse && IsInPlay && UserInputService.Instance is not { IsEnabled: false };
            _button = isInUse ? World.Ui.Focus.Find(FocusRole.Main) : null;
            _news = isInUse ? World.Ui.Focus.FindNews() : null;
        }
        if (FocusFrame.IsInMenu && FocusFrame.IsKeyboardInUse)
            (_button, _news) = (World.Ui.Focus.Widget, null);
        Hang(_cap, _button);
        Hang(_newsCap, _news == _button ? null : _news);
    }

    private void Hang(Box cap, Component? button)
    {
        var place = button.IsAlive() && button.IsActiveAndEnabled && IsInPlay ? UiFocus.PlaceOf(button) : default;
        // A reward that is taken shrinks away before the next look.
        var isSeen = place.Size.Y > cap.Size.Y * World.Ui.Scale;
        if (isSeen)
            cap.Position = (FindRoom(place, cap.Size * World.Ui.Scale) - World.Platform.Window.Size / 2) / World.Ui.Scale;
        cap.SceneObject.SetActive(isSeen);
    }

    /// <summary>The middle of a sign at the button, in pixels like all here. One that still grows has its words everywhere.</summary>
    private Vector2 FindRoom(Rect button, Vector2 size)
    {
        var reach = (button.Size + size) / 2 - new Vector2(Overlap * World.Ui.Scale);
        foreach (var side in Sides)
        {
            var middle = button.Center + side * reach;
            if (button.Size.Y < Grown * size.Y || !HudPatch.HasTextAt(new Rect(middle - size / 2, middle + size / 2)))
                return middle;
        }
        return button.Center + Sides[0] * reach;
    }
}

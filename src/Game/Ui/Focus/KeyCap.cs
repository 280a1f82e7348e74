using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hangs a sign with the word "Space" on the button that this key presses. The sign is seen only while the keyboard is in use and no screen is open.</summary>
public sealed class KeyCap : Component
{
    private const float Pause = 0.2f;                   // seconds between two searches for the buttons that get a sign
    private const float Grown = 1.7f;                   // a button less than this many signs high is still growing
    private const float LeastAlpha = 0.5f;              // a paler button is fading away, or only just coming
    private const float Overlap = 19;                   // units of the button that the sign covers

    // The sides of a button on which the sign can hang, the best one first.
    private static readonly Vector2[] Sides = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX];

    [Authored] private Box _cap = null!;
    [Authored] private Box _newsCap = null!;            // says "Tab, Space", on a button behind which something new waits

    private Component? _button;
    private Component? _news;
    private float _rest;
    private Vector2 _side;                              // the side of its button on which the sign hangs
    private Vector2 _newsSide;

    /// <summary>The button that Space is named on now.</summary>
    public Component? Named => _cap.SceneObject.IsActive ? _button : null;

    protected override void OnCreated()
    {
        _cap.SceneObject.SetActive(false);
        _newsCap.SceneObject.SetActive(false);
    }

    // Runs after everything else has moved, so that the signs stay on their buttons.
    protected override void OnLateUpdate()
    {
        _rest -= World.Clock.UnscaledDeltaTime;
        // While the player chooses among the buttons with keys, another button may need the sign at any moment.
        var looks = _rest <= 0 || FocusFrame.HasKeys;
        if (looks)
        {
            _rest = Pause;
            (_button, _news) = UserInputService.Instance is { IsEnabled: false } ? default : (FocusFrame.Named, FocusFrame.News);
        }
        Hang(_cap, _button, ref _side, looks);
        Hang(_newsCap, _news == _button ? null : _news, ref _newsSide, looks);
    }

    /// <param name="looks">Whether a sign that hangs already may change its side.</param>
    private void Hang(Box cap, Component? button, ref Vector2 side, bool looks)
    {
        // No button can be pressed while the loading view covers the game.
        var place = button.IsAlive() && button.IsActiveAndEnabled && !GameHudManager.IsCovered ? UiFocus.PlaceOf(button) : default;
        var size = cap.Size * World.Ui.Scale;
        // A button that shrinks or fades away loses its sign at once.
        var isSeen = place.Size.Y > size.Y && Group.GetAlpha(button!) > LeastAlpha;
        if (isSeen)
        {
            var reach = (place.Size + size) / 2 - new Vector2(Overlap * World.Ui.Scale);
            if (looks || !cap.SceneObject.IsActive)
                side = FindSide(place, size, reach);
            cap.Position = (place.Center + side * reach - World.Platform.Window.Size / 2) / World.Ui.Scale;
        }
        cap.SceneObject.SetActive(isSeen);
    }

    /// <summary>Finds a side on which the sign hides no text of the HUD. On a button that still grows, the sign always hangs below.</summary>
    private static Vector2 FindSide(Rect button, Vector2 size, Vector2 reach)
    {
        foreach (var side in Sides)
        {
            var middle = button.Center + side * reach;
            if (button.Size.Y < Grown * size.Y || !HudPatch.HasTextAt(new Rect(middle - size / 2, middle + size / 2)))
                return side;
        }
        return Sides[0];
    }
}

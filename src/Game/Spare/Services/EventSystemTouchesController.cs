namespace Tidemark.Game;

/// <summary>Lets widgets take presses or not, from mouse, fingers and keys alike. Keys that steer the hero still work, unlike with <see cref="InputSystemTouchesController"/>.</summary>
public sealed class EventSystemTouchesController(UiInput input) : ITouchesController
{
    public bool IsEnabled { get => input.Enabled; set => input.Enabled = value; }
}

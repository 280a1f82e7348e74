namespace Tidemark.Game;

/// <summary>Lets widgets take presses or not.</summary>
public sealed class EventSystemTouchesController(UiInput input) : ITouchesController
{
    public bool IsEnabled { get => input.Enabled; set => input.Enabled = value; }
}

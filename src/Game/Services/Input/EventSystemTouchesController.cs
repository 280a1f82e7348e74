namespace Tidemark.Game;

/// <summary>Switches only what the interface hears of mouse and fingers.</summary>
public sealed class EventSystemTouchesController(UiInput input) : ITouchesController
{
    public bool IsEnabled { get => input.Enabled; set => input.Enabled = value; }
}

namespace Tidemark.Game;

/// <summary>Switches only mouse and fingers, and only for widgets. Keys still work.</summary>
public sealed class EventSystemTouchesController(UiInput input) : ITouchesController
{
    public bool IsEnabled { get => input.Enabled; set => input.Enabled = value; }
}

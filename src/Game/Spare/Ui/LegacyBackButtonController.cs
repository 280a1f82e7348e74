namespace Tidemark.Game;

/// <summary>A back-button controller that stands in a scene.</summary>
public sealed class LegacyBackButtonController : Component, IBackButtonController
{
    private readonly BackButtonController _controller = new();

    public bool IsEnabled { get => _controller.IsEnabled; set => _controller.IsEnabled = value; }

    public void Add(IBackButtonHandler handler) => _controller.Add(handler);
    public void Remove(IBackButtonHandler handler) => _controller.Remove(handler);
    public bool PropagateBackButtonPressed() => _controller.PropagateBackButtonPressed();
}

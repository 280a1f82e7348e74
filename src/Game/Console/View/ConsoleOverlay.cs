namespace Tidemark.Game;

/// <summary>Holds the widgets that float over the game, such as the button that opens the console.</summary>
public sealed class ConsoleOverlay : Component, INeedsBox, IConsoleOverlayDesigner
{
    public void AddWidget(IConsoleOverlayWidget widget) => widget.RectTransform.Transform.SetParent(Transform, keepWorldPlacement: false);
}

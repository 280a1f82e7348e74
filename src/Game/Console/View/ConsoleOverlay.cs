namespace Tidemark.Game;

/// <summary>The layer for widgets that float over the game.</summary>
public sealed class ConsoleOverlay : Component, INeedsBox, IConsoleOverlayDesigner
{
    public void AddWidget(IConsoleOverlayWidget widget) => widget.RectTransform.Transform.SetParent(Transform, keepWorldPlacement: false);
}

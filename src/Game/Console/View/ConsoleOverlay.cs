namespace Tidemark.Game;

/// <summary>The layer of what floats over the game.</summary>
public sealed class ConsoleOverlay : Component, INeedsBox, IConsoleOverlayDesigner
{
    public void AddWidget(IConsoleOverlayWidget widget) => widget.RectTransform.Transform.SetParent(Transform, keepWorldPlacement: false);
}

namespace Tidemark.Game;

/// <summary>Shows over the game that errors or warnings were logged.</summary>
public sealed class EngineLogOverlay : Component, INeedsBox, IConsoleOverlayWidget
{
    [Authored] private OverlayCounter _errorsCounter = null!;
    [Authored] private OverlayCounter _warningsCounter = null!;

    public Box RectTransform => GetComponent<Box>()!;
    public bool Visible { get => SceneObject.IsActive; set => SceneObject.SetActive(value); }
    public OverlayCounter ErrorsCounter => _errorsCounter;
    public OverlayCounter WarningsCounter => _warningsCounter;
}

namespace Tidemark.Game;

/// <summary>Shows a panel with switches for developers, and the frame rate, while somebody stands here.</summary>
public sealed class TestPanel : ResourceCollectorTrigger
{
    [Authored] private SceneObject _panel = null!;
    [Authored] private SceneObject _ground = null!;         // shown with the panel, such as the colours of the walkable ground

    protected override void OnBeginInteraction(ResourceCollector target) => Show(true);
    protected override void OnEndInteraction(ResourceCollector target) => Show(false);

    private void Show(bool isShown)
    {
        _panel.SetActive(isShown);
        _ground.SetActive(isShown);
        FPSDisplay.Instance?.IsShown = isShown;
    }
}

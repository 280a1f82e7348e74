namespace Tidemark.Game;

/// <summary>Shows the tools of the test level, and its walkable ground, to whoever stands here.</summary>
public sealed class TestPanel : ResourceCollectorTrigger
{
    [Authored] private SceneObject _panel = null!;
    [Authored] private SceneObject _ground = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => Show(true);
    protected override void OnEndInteraction(ResourceCollector target) => Show(false);

    private void Show(bool isShown)
    {
        _panel.SetActive(isShown);
        _ground.SetActive(isShown);
        FPSDisplay.Instance?.IsShown = isShown;
    }
}

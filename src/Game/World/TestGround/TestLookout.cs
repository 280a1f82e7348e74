namespace Tidemark.Game;

/// <summary>Lets whoever stands here see the test ground with another eye.</summary>
public sealed class TestLookout : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private SceneObject _eye = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => _eye.SetActive(true);
    protected override void OnEndInteraction(ResourceCollector target) => _eye.SetActive(false);
}

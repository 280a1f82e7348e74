namespace Tidemark.Game;

/// <summary>Switches something on while somebody stands here, such as another camera.</summary>
public sealed class TestLookout : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private SceneObject _eye = null!;

    protected override void OnBeginInteraction(ResourceCollector target) => _eye.SetActive(true);
    protected override void OnEndInteraction(ResourceCollector target) => _eye.SetActive(false);
}

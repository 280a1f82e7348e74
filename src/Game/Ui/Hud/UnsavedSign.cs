namespace Tidemark.Game;

/// <summary>Tells the player while he plays that his progress does not reach the disk, for as long as that is so.</summary>
public sealed class UnsavedSign : Component
{
    [Authored] private SceneObject _sign = null!;

    protected override void OnEnabled()
    {
        StorageService.Instance.FailingChanged += Show;
        Show();
    }

    protected override void OnDisabled() => StorageService.Instance.FailingChanged -= Show;

    private void Show() => _sign.SetActive(StorageService.Instance.IsFailing);
}

namespace Tidemark.Game;

/// <summary>
/// Tells the player while he plays that his progress does not reach the disk, for as long as that is so, and once that his old
/// save could not be read.
/// </summary>
public sealed class UnsavedSign : Component
{
    private const float ReadingTime = 15;           // seconds

    [Authored] private SceneObject _sign = null!;
    [Authored] private SceneObject _lostSign = null!;

    protected override void OnEnabled()
    {
        StorageService.Instance.FailingChanged += Show;
        Show();
        StartRoutine(TellOfLoss());
    }

    protected override void OnDisabled()
    {
        StorageService.Instance.FailingChanged -= Show;
        _lostSign.SetActive(false);
    }

    private void Show() => _sign.SetActive(StorageService.Instance.IsFailing);

    private IEnumerator<Wait> TellOfLoss()
    {
        yield return Location.WaitForSpawnPlayer;
        if (!StorageService.Instance.TakeNewsOfLoss())
            yield break;
        _lostSign.SetActive(true);
        yield return Wait.UnscaledSeconds(ReadingTime);
        _lostSign.SetActive(false);
    }
}

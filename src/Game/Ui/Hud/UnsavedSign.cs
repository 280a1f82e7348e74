namespace Tidemark.Game;

/// <summary>Warns the player while his progress cannot be written to the disk, and once if his old save could not be read.</summary>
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

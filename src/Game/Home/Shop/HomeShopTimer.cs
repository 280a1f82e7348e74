namespace Tidemark.Game;

/// <summary>Says how long a stand stays empty.</summary>
public sealed class HomeShopTimer : Component
{
    [Authored(IsMain = true)] private Text _timer = null!;

    public bool IsActive { get => SceneObject.IsActive; set => SceneObject.SetActive(value); }

    /// <param name="callback">Called when the time is over.</param>
    public void Initialize(HomeShopPlaceContainer container, Action callback) => StartRoutine(Count(container, callback));

    private IEnumerator<Wait> Count(HomeShopPlaceContainer container, Action callback)
    {
        while (!container.IsTimeToUpdatePresentation)
        {
            Helpers.SetTimerText(_timer, container.TimeoutSpan);
            yield return Wait.Frame;
        }
        yield return Wait.Frame;
        callback();
    }
}

using System.Globalization;
using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Writes on a button how many videos of a product were watched.</summary>
public sealed class WatchProgress : Component
{
    private const float Period = 0.5f;                  // seconds of real time between two checks whether a video is ready
    private const float Whole = 100;                    // percent

    [Authored] private PurchaseProductButtonModule _button = null!;
    [Authored] private Group _group = null!;
    [Authored] private SceneObject _sign = null!;
    [Authored] private Text _usualTimes = null!;        // how many videos the product takes without the sale
    [Authored] private Text _times = null!;
    [Authored] private bool _isNarrow;                  // whether the button has room for the numbers only

    private bool _isOffered;

    protected override void OnEnabled()
    {
        _button.ProductChanged += Refresh;
        _button.WatchVideoCompleted += OnWatched;
        StartRoutine(Follow());
    }

    protected override void OnDisabled()
    {
        _button.ProductChanged -= Refresh;
        _button.WatchVideoCompleted -= OnWatched;
    }

    private IEnumerator<Wait> Follow()
    {
        while (true)
        {
            Refresh();
            yield return Wait.UnscaledSeconds(Period);
        }
    }

    private void OnWatched(bool isWatched) => Refresh();

    private void Refresh()
    {
        var video = IapService.Instance.FindGiftData(_button.ProductId);
        // A product that is already earned needs no further video.
        var isOffered = video is not null && (video.IsEarned || AD.IsVideoReady(video.VideoName, isForUI: true));
        (_group.Alpha, _group.IsInteractable, _group.BlocksPointer) = (isOffered ? 1 : 0, isOffered, isOffered);
        if (isOffered && !_isOffered)
            MyGameTj.VideoShow(video!.VideoName);
        _isOffered = isOffered;
        if (!isOffered)
            return;
        _sign.SetActive(!video!.IsEarned && GameTest.IsVideoIconShow);
        var watched = video.IsOnItsWay ? 0 : video.WatchedTimes;
        var sale = video.IsEarned || watched > 0 ? 0 : GameSettings.Instance.IAPStoreSettings.GetSaleValue(_button.ProductId);
        _usualTimes.SceneObject.SetActive(sale > 0);
        _usualTimes.Value = $"{MathF.Round(video.TargetTimes * Whole / (Whole - sale))}";
        _times.Value = sale > 0 ? $"{video.TargetTimes}" : Write(video, watched);
    }

    private string Write(WatchVideo video, int watched)
    {
        if (video.IsEarned || video.TargetTimes == 1)
            return GameSurroundings.Current.GetText("take_key");
        return string.Format(CultureInfo.CurrentCulture, _isNarrow ? "{0}/{1}" : GameSurroundings.Current.GetText("watch_count_key"), watched, video.TargetTimes);
    }
}

using System.Numerics;

namespace Tidemark.Game;

// The progress, the tips and the errors that are shown while the game is covered.
public sealed partial class SplashTransition
{
    private const float TipTime = 3;        // seconds
    private const float TipPause = 0.2f;    // seconds
    private const float TurnTime = 2.4f;    // seconds of one turn of the wheel

    [Authored] private Group _progressCanvasGroup = null!;
    [Authored] private Image _progressBar = null!;
    [Authored] private Text _progressPercent = null!;
    [Authored] private Image _loadingIcon = null!;
    [Authored] private Group _errorCanvasGroup = null!;
    [Authored] private LocalizedTextModule _localizedError = null!;
    [Authored] private Text _randomText = null!;
    [Authored] private LocalizedTextModule _localizedRandomText = null!;
    [Authored(Names = typeof(TextNames))] private List<string> _randomTextKeys = [];

    private FadingPart _progress = null!;
    private FadingPart _indicator = null!;
    private FadingPart _error = null!;
    private FadingPart _tip = null!;
    private float _progressValue = -1;
    private Routine? _tips;

    /// <summary>Does nothing, as the cover has no room for a description.</summary>
    public void ShowDescription(string text, string localizationKey, bool animate) { }

    public void HideDescription() { }

    public void ShowProgressBar(bool animate)
    {
        if (_progress.IsVisible)
            return;
        HideLoadingIndicator(animate);
        StartTips();
        _progress.Show(animate);
    }

    public void HideProgressBar(bool animate)
    {
        if (!_progress.IsVisible)
            return;
        StopTips();
        _progress.Hide(animate);
    }

    public void SetProgress(float value)
    {
        value = Math.Clamp(value, 0, 1);
        if (value == _progressValue)
            return;
        _progressValue = value;
        if (_progress.IsVisible)
            ShowProgress(value);
    }

    public void ShowLoadingIndicator(bool animate)
    {
        if (_indicator.IsVisible)
            return;
        HideProgressBar(animate);
        StartTips();
        _indicator.Show(animate);
        _loadingIcon.Transform.LocalRotation = Quaternion.Identity;
        _loadingIcon.Transform.TurnTo(new Vector3(0, 0, -360), TurnTime, full: true).SetEase(Ease.Linear).SetLoops(-1).SetUnscaled();
    }

    public void HideLoadingIndicator(bool animate)
    {
        if (!_indicator.IsVisible)
            return;
        StopTips();
        _indicator.Hide(animate);
        World.Tweens.Kill(_loadingIcon.Transform);
    }

    public void ShowError(string text, string localizationKey, bool animate)
    {
        if (_error.IsVisible)
            HideError(animate: false);
        if (string.IsNullOrEmpty(localizationKey))
        {
            _localizedError.SetCustomText(text);
        }
        else
        {
            _localizedError.RemoveCustomText();
            _localizedError.SetKey(localizationKey, text, forceUpdateView: false);
        }
        _error.Show(animate);
    }

    public void HideError(bool animate)
    {
        if (_error.IsVisible)
            _error.Hide(animate);
    }

    private void CreateParts()
    {
        _progress = new FadingPart(_progressCanvasGroup.SceneObject, _progressCanvasGroup.ToFadeTarget());
        _indicator = new FadingPart(_loadingIcon.SceneObject, _loadingIcon.ToFadeTarget());
        _error = new FadingPart(_errorCanvasGroup.SceneObject, _errorCanvasGroup.ToFadeTarget());
        _tip = new FadingPart(_randomText.SceneObject, _randomText.ToFadeTarget());
        _tip.Hide(animate: false);
    }

    private void ResetParts(bool animate)
    {
        HideProgressBar(animate);
        HideLoadingIndicator(animate);
        HideError(animate);
        StopTips();
    }

    private void ResetProgress()
    {
        _progressValue = -1;
        ShowProgress(0);
    }

    private void ShowProgress(float value)
    {
        _progressBar.Amount = value;
        _progressPercent.Value = $"{value:P0}";
    }

    private void StartTips()
    {
        if (_tips is { IsRunning: true } || _randomTextKeys.Count == 0)
            return;
        _tip.Stop();
        _randomText.SceneObject.SetActive(true);
        _tips = StartRoutine(ShowTips());
    }

    private void StopTips()
    {
        if (this.TryKillRoutine(ref _tips))
            _tip.Hide(animate: true);
    }

    private void StopParts()
    {
        _progress?.Stop();
        _indicator?.Stop();
        _error?.Stop();
        _tip?.Stop();
    }

    private IEnumerator<Wait> ShowTips()
    {
        for (var i = World.Random.Range(0, _randomTextKeys.Count); ; i = (i + 1) % _randomTextKeys.Count)
        {
            _localizedRandomText.Key = _randomTextKeys[i];
            yield return _tip.Fade(1).SetEase(Ease.OutSine).Ended;
            yield return Wait.Seconds(TipTime);
            yield return _tip.Fade(0).SetEase(Ease.InSine).Ended;
            yield return Wait.Seconds(TipPause);
        }
    }
}

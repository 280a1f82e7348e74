namespace Tidemark.Game;

/// <summary>A ring over something that comes back.</summary>
public sealed class ResourceReviveTimer : Component
{
    private const float FadeTime = 0.2f;

    [Authored] private Group _canvas = null!;
    [Authored] private Image _timer = null!;
    [Authored] private bool _reversedFill;

    private float _progress;
    private bool _isShown;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            _timer.Amount = _reversedFill ? 1 - value : value;
        }
    }

    public void ShowTimer()
    {
        if (_isShown)
            return;
        _isShown = true;
        SceneObject.SetActive(true);
        _canvas.ShowCanvasGroup(time: FadeTime);
    }

    public void HideTimer()
    {
        if (!_isShown)
            return;
        _isShown = false;
        _canvas.HideCanvasGroup(time: FadeTime);
        // What nobody sees costs nothing.
        if (SceneObject.IsActiveInHierarchy)
            this.Delayed(() => SceneObject.SetActive(_isShown), 2 * FadeTime);
    }

    protected override void OnDestroyed() => World.Tweens.Kill(_canvas);
}

namespace Tidemark.Game;

/// <summary>A bar that fills up to a target value, with a counter such as "12 / 40".</summary>
public sealed class UIProgressBar : Component
{
    private const float FillTime = 0.3f;

    [Authored] private Transform? _progressRoot;
    [Authored] private Image _progressImage = null!;
    [Authored] private Text? _xpCounter;
    [Authored] private bool _showCounter = true;
    [Authored] private Group? _canvas;

    private int _currentValue;
    private int _targetValue;
    private int _currentXPText;
    private Tween? _progressTween;
    private Tween? _textProgressTween;

    public Group? Canvas => _canvas;

    /// <summary>The part of the bar that is filled now, from 0 to 1.</summary>
    public float Progress { get => _progressImage.Amount; set => _progressImage.Amount = value; }

    /// <summary>The number that the counter has come to.</summary>
    public int TextProgress
    {
        get => _currentXPText;
        set
        {
            _currentXPText = value;
            WriteCounter();
        }
    }

    /// <summary>What the counter shows instead of the value, such as how many foes of a camp are beaten.</summary>
    public (int Done, int All)? Parts
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            WriteCounter();
        }
    }

    /// <summary>How much of the bar is filled, from 0 to 1; null to show the value.</summary>
    public float? Share
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FollowValue(IsActiveAndEnabled);
        }
    }

    private Transform ProgressRoot => _progressRoot ??= Transform;

    /// <param name="targetValue">The value at which the bar is full; more than 0.</param>
    public void Initialize(int currentValue, int targetValue)
    {
        _xpCounter?.SceneObject.SetActive(_showCounter);
        (_currentValue, _targetValue, Parts) = (currentValue, targetValue, null);
        UpdateValue(currentValue, false);
    }

    public void UpdateValue(int value, bool animated)
    {
        if (_currentValue < value)
            Bounce();
        _currentValue = value;
        UpdateTextProgress(animated);
        FollowValue(animated);
    }

    public void UpdateTextProgress(bool animated)
    {
        var value = _currentValue;
        TweenExtensions.TryKill(ref _textProgressTween);
        if (animated)
            _textProgressTween = World.Tweens.To(() => TextProgress, next => TextProgress = next, value, FillTime).SetTarget(this);
        else
            TextProgress = value;
    }

    /// <summary>Moves the fill, and leaves the counter as it is.</summary>
    public void UpdateProgress(float fillProgress, bool animated)
    {
        TweenExtensions.TryKill(ref _progressTween);
        if (animated)
            _progressTween = World.Tweens.To(() => Progress, next => Progress = next, fillProgress, FillTime).SetTarget(this);
        else
            Progress = fillProgress;
    }

    /// <summary>Lets the whole bar pop up or shrink away. Does nothing without a group.</summary>
    public void Pop(bool isShown)
    {
        if (isShown)
            _canvas?.ShowCanvasGroup();
        else
            _canvas?.HideCanvasGroup();
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void FollowValue(bool animated) => UpdateProgress(Share ?? (float)_currentValue / _targetValue, animated);

    private void WriteCounter()
    {
        var (done, all) = Parts ?? (Math.Min(_currentXPText, _targetValue), _targetValue);
        if (_showCounter)
            _xpCounter?.Value = $"{done} / {all}";
    }

    private void Bounce()
    {
        World.Tweens.Kill(ProgressRoot);
        ProgressRoot.LocalScale = System.Numerics.Vector3.One;
        ProgressRoot.LightBounce(2, 1.1f, 0.95f, 0, 0.05f);
    }
}

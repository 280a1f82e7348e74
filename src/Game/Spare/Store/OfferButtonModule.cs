namespace Tidemark.Game;

/// <summary>Shows on the HUD how long gems are still on offer.</summary>
public sealed class OfferButtonModule : LoomButtonModule
{
    [Authored] private Group _canvasGroup = null!;
    [Authored] private SceneObject _container = null!;
    [Authored] private Text _timerText = null!;

    private InternalTimer? _timer;
    private int _shown = -1;

    public bool IsActive { get => _container.IsActive; set => _container.SetActive(value); }
    public Group CanvasGroup => _canvasGroup;

    protected override void OnStarted()
    {
        _timer = GameSession.Instance?.GemsOfferTimer;
        if (_timer is null)
            IsActive = false;
        else
            _timer.Finished += OnTimerFinished;
    }

    protected override void OnUpdate()
    {
        if (!_timer.IsAlive() || _shown == (int)_timer.SecondsLeft)
            return;
        _shown = (int)_timer.SecondsLeft;
        _timerText.Value = TimeSpan.FromSeconds(_timer.SecondsLeft).ToMMSS();
    }

    protected override void OnDestroyed() => _timer?.Finished -= OnTimerFinished;

    private void OnTimerFinished() => IsActive = false;
}

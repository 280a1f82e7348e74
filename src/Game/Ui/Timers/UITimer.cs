namespace Tidemark.Game;

/// <summary>Shows on the HUD how long something still lasts. The time stands still while a screen is open.</summary>
public sealed class UITimer : Component
{
    [Authored] private Text _timer = null!;
    [Authored] private float _secondsLeft = 120;

    private int _shown = -1;

    /// <summary>Called when the time is over.</summary>
    public event Action? FinishAction;

    public void Initialize(float secondsLeft, Action? finishAction)
    {
        FinishAction = finishAction;
        _secondsLeft = secondsLeft;
        _shown = -1;
        SceneObject.SetActive(secondsLeft > 0);
        if (secondsLeft <= 0)
            FinishAction?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (Eye.IsOn(Attention.Screen))
            return;
        _secondsLeft -= World.Clock.DeltaTime;
        if (_secondsLeft <= 0)
        {
            // The timer is switched off first, as the action may start it again.
            SceneObject.SetActive(false);
            FinishAction?.Invoke();
        }
        else if (_shown != (int)_secondsLeft)
        {
            _shown = (int)_secondsLeft;
            Helpers.SetTimerText(_timer, TimeSpan.FromSeconds(_secondsLeft));
        }
    }
}

namespace Tidemark.Game;

/// <summary>Writes on the HUD how long something still lasts, and goes when the time is over. The time stands still while the game is paused, or covered by a screen.</summary>
public sealed class UITimer : Component
{
    [Authored] private Text _timer = null!;
    [Authored] private float _secondsLeft = 120;

    private int _shown = -1;

    /// <summary>Called when the time is over.</summary>
    public event Action? FinishAction;

    /// <param name="finishAction">Called when the time is over, instead of all earlier actions. Without time left it is called at once.</param>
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

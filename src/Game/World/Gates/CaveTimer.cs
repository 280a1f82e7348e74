namespace Tidemark.Game;

/// <summary>Counts down over something that is closed for a while, also while the game is paused.</summary>
public sealed class CaveTimer : Component
{
    [Authored(IsMain = true)] private Text _timer = null!;
    [Authored] private float _secondsLeft = 120;

    private int _shown = -1;

    /// <summary>The time is over.</summary>
    public event Action? Unlocked;

    /// <param name="secondsLeft">Without any it is over at once.</param>
    /// <param name="unlocked">Called when it is over, instead of all who were told before.</param>
    public void Initialize(float secondsLeft, Action? unlocked)
    {
        Unlocked = unlocked;
        _secondsLeft = secondsLeft;
        Show(secondsLeft > 0);
        if (secondsLeft <= 0)
            Unlocked?.Invoke();
        else
            UpdateTimer(secondsLeft);
    }

    public void Show(bool isShown) => SceneObject.SetActive(isShown);

    public void UpdateTimer(float secondsLeft)
    {
        // A new text only for a new second.
        var seconds = (int)MathF.Ceiling(secondsLeft);
        if (seconds == _shown)
            return;
        _shown = seconds;
        Helpers.SetTimerText(_timer, TimeSpan.FromSeconds(seconds));
    }

    protected override void OnUpdate()
    {
        _secondsLeft -= World.Clock.UnscaledDeltaTime;
        if (_secondsLeft > 0)
        {
            UpdateTimer(_secondsLeft);
            return;
        }
        Show(false);
        Unlocked?.Invoke();
    }
}

namespace Tidemark.Game;

/// <summary>Shows how long the player still has to wait, such as for a closed gate.</summary>
public sealed class CaveTimer : Component
{
    [Authored] private Text _timer = null!;
    [Authored] private float _secondsLeft = 120;

    private Action? _unlocked;

    /// <param name="unlocked">Called when no time is left.</param>
    public void Initialize(float secondsLeft, Action? unlocked)
    {
        (_secondsLeft, _unlocked) = (secondsLeft, unlocked);
        Show(secondsLeft > 0);
        if (secondsLeft > 0)
            UpdateTimer(secondsLeft);
        else
            unlocked?.Invoke();
    }

    public void Show(bool isShown) => SceneObject.SetActive(isShown);

    public void UpdateTimer(float secondsLeft) => Helpers.SetTimerText(_timer, TimeSpan.FromSeconds(secondsLeft));

    protected override void OnUpdate()
    {
        var shown = MathF.Ceiling(_secondsLeft);
        _secondsLeft -= World.Clock.UnscaledDeltaTime;
        if (_secondsLeft <= 0)
        {
            _unlocked?.Invoke();
            Show(false);
        }
        else if (MathF.Ceiling(_secondsLeft) != shown)
        {
            UpdateTimer(MathF.Ceiling(_secondsLeft));
        }
    }
}

namespace Tidemark.Game;

/// <summary>Counts down unseen, also while the game is paused.</summary>
public sealed class InternalTimer : Component
{
    private bool _isFired;

    public event Action? Finished;

    [field: Authored] public float SecondsLeft { get; private set; }

    public void Run(float seconds)
    {
        SecondsLeft = seconds;
        _isFired = false;
        Enabled = true;
    }

    public void Pause() => Enabled = false;
    public void Resume() => Enabled = true;

    /// <param name="fire">Whether to raise <see cref="Finished"/>. It is not raised if the timer has already finished.</param>
    public void Finish(bool fire)
    {
        SecondsLeft = 0;
        var isNews = fire && !_isFired;
        _isFired = true;
        Enabled = false;
        if (isNews)
            Finished?.Invoke();
    }

    protected override void OnUpdate()
    {
        SecondsLeft -= World.Clock.UnscaledDeltaTime;
        if (SecondsLeft <= 0)
            Finish(fire: true);
    }
}

namespace Tidemark.Game;

/// <summary>Asks the player to rate the game.</summary>
public sealed class PlainRateAppScreen : RateAppScreenBase<PlainRateAppScreen>
{
    private const float ReadingTime = 1;                // seconds

    protected override void OnLoaded(object? parameters)
    {
        base.OnLoaded(parameters);
        ShowCloseButtonAfterDelay(ReadingTime);
    }
}

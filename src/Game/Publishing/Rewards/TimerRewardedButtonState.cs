namespace Tidemark.Game;

/// <summary>Whether the button gives coins now, or shows the time until it does.</summary>
public enum TimerRewardedButtonState
{
    None = -1,
    RewardButton = 0,
    Timer = 1,
}

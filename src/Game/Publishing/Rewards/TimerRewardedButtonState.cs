namespace Tidemark.Game;

/// <summary>Whether the coins can be had or are still to come.</summary>
public enum TimerRewardedButtonState
{
    None = -1,
    RewardButton = 0,
    Timer = 1,
}

namespace Tidemark.Game;

/// <summary>Whether the coins can be had now, or the button rests.</summary>
public enum TimerRewardedButtonState
{
    None = -1,
    RewardButton = 0,
    Timer = 1,
}

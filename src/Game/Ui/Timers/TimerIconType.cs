namespace Tidemark.Game;

/// <summary>The clocks at the edge of the screen.</summary>
public enum TimerIconType
{
    None = -1,
    PlayerBoost = 0,
    Pet = 1,
    Timer = 2,
    Backpack = 3,
    Vip = 4,
}

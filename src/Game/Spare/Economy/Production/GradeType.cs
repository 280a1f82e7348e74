namespace Tidemark.Game;

/// <summary>What an improvement does for a gem mine.</summary>
public enum GradeType
{
    None = 0,
    IncreaseSpeed = 1,
    IncreaseMining = 2,
    UnlockMining = 3,
}

namespace Tidemark.Game;

/// <summary>What happens about cloud saves when a new player starts the game for the first time.</summary>
public enum CloudSaveFirstLaunchAction
{
    None = 0,
    AutoLogin = 1,
    ShowLoginScreen = 2,
}

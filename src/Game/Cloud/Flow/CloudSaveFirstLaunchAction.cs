namespace Tidemark.Game;

/// <summary>What a player's very first start does about cloud saves.</summary>
public enum CloudSaveFirstLaunchAction
{
    None = 0,
    AutoLogin = 1,
    ShowLoginScreen = 2,
}

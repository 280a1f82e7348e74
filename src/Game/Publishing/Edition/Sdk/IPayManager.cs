namespace Tidemark.Game.Edition;

/// <summary>The publisher's own dialogs around leaving the game.</summary>
public interface IPayManager
{
    /// <summary>Whether he asks himself before the game ends.</summary>
    bool IsSupportExit();

    void OpenExitGame();

    /// <summary>Shows his other games.</summary>
    void OpenMoreGame();
}

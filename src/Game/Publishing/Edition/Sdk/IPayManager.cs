namespace Tidemark.Game.Edition;

/// <summary>The publisher's own dialogs around leaving the game.</summary>
public interface IPayManager
{
    /// <summary>Whether the publisher has an exit dialog of his own.</summary>
    bool IsSupportExit();

    void OpenExitGame();

    /// <summary>Shows the publisher's other games.</summary>
    void OpenMoreGame();
}

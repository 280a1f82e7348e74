namespace Tidemark.Game;

/// <summary>Something whose waiting time the player can skip.</summary>
public interface ISkipButtonHandler
{
    void Skip();
}

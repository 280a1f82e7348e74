namespace Tidemark.Game;

/// <summary>The developers' console, as the rest of the game sees it. It exists only in test mode.</summary>
public interface IDevConsole
{
    bool IsOpen { get; }

    void Open();
    void Close();
}

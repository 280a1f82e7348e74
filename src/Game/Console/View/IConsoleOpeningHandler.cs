namespace Tidemark.Game;

/// <summary>A page or widget that looks at the game anew each time the console opens.</summary>
public interface IConsoleOpeningHandler
{
    void OnConsoleOpening();
}

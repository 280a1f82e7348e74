namespace Tidemark.Game;

/// <summary>A page or widget that updates itself each time the console opens.</summary>
public interface IConsoleOpeningHandler
{
    void OnConsoleOpening();
}

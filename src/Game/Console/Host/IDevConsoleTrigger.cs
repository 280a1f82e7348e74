namespace Tidemark.Game;

/// <summary>A gesture or key that opens the console.</summary>
public interface IDevConsoleTrigger
{
    /// <summary>Called once, when all pages are there.</summary>
    void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console);
}

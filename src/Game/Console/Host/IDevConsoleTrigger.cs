namespace Tidemark.Game;

/// <summary>A key, gesture or button that opens the console.</summary>
public interface IDevConsoleTrigger
{
    /// <summary>Called once, when all pages are there.</summary>
    void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console);
}

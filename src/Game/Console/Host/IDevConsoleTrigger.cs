namespace Tidemark.Game;

/// <summary>A gesture or key by which the console is called up.</summary>
public interface IDevConsoleTrigger
{
    /// <summary>Called once, when all pages are there.</summary>
    void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console);
}

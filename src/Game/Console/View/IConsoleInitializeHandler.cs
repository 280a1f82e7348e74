namespace Tidemark.Game;

/// <summary>A page or widget that finishes itself when all pages are there.</summary>
public interface IConsoleInitializeHandler
{
    void OnConsoleInitialize(IDevConsoleDesigner designer);
}

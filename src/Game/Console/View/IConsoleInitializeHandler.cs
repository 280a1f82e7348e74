namespace Tidemark.Game;

/// <summary>A page or widget that is told when all pages are there.</summary>
public interface IConsoleInitializeHandler
{
    void OnConsoleInitialize(IDevConsoleDesigner designer);
}

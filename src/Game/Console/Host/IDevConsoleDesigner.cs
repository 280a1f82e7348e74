namespace Tidemark.Game;

/// <summary>Adds pages and widgets to a new console.</summary>
public interface IDevConsoleDesigner
{
    IConsoleDashboardDesigner? Dashboard { get; }
    IConsoleOverlayDesigner? Overlay { get; }

    void AddPage(IConsolePage page);

    /// <summary>Adds an action that runs when all pages and triggers are there.</summary>
    void AddInitializeAction(Action<IDevConsoleDesigner> action);
}

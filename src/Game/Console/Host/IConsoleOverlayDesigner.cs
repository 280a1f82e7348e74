namespace Tidemark.Game;

public interface IConsoleOverlayDesigner
{
    void AddWidget(IConsoleOverlayWidget widget);
}

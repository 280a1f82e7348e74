namespace Tidemark.Game;

public interface IConsoleDashboardDesigner
{
    void AddToolbarWidget(IConsoleDashboardWidget widget);
}

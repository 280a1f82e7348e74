namespace Tidemark.Game;

/// <summary>A widget in the toolbar of the open console.</summary>
public interface IConsoleDashboardWidget
{
    Box RectTransform { get; }
    bool Visible { get; set; }
}

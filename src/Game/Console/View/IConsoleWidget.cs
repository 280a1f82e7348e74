namespace Tidemark.Game;

/// <summary>Anything that stands on a page.</summary>
public interface IConsoleWidget
{
    Box RectTransform { get; }
    bool Visible { get; set; }
}

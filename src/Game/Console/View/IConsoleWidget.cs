namespace Tidemark.Game;

/// <summary>Anything that can be placed on a page.</summary>
public interface IConsoleWidget
{
    Box RectTransform { get; }
    bool Visible { get; set; }
}

namespace Tidemark.Game;

/// <summary>A page, or anything that can be placed on one.</summary>
public interface IConsoleWidget
{
    Box RectTransform { get; }
    bool Visible { get; set; }
}

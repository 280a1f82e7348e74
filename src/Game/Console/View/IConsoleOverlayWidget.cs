namespace Tidemark.Game;

/// <summary>A widget that floats over the game, even while the console is closed.</summary>
public interface IConsoleOverlayWidget
{
    Box RectTransform { get; }
    bool Visible { get; set; }
}

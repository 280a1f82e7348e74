namespace Tidemark.Game;

/// <summary>Floats over the game, also while the console is closed.</summary>
public interface IConsoleOverlayWidget
{
    Box RectTransform { get; }
    bool Visible { get; set; }
}

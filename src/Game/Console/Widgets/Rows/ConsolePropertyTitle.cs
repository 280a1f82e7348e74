namespace Tidemark.Game;

/// <summary>The title of a row.</summary>
public sealed class ConsolePropertyTitle(string title) : IConsoleWidget
{
    public const float DefaultWidth = 420;
    private const float LeastWidth = 200;

    private readonly ConsoleText _view = ConsoleText.Create(title).SetMinWidth(LeastWidth).SetPreferredWidth(DefaultWidth);

    public Box RectTransform => _view.RectTransform;
    public bool Visible { get => _view.Visible; set => _view.Visible = value; }

    /// <summary>Whether anything in the row is enabled. If not, the title is pale.</summary>
    public bool Enabled { get => _view.Usable; set => _view.Usable = value; }
}

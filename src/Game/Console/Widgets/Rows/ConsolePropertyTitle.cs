namespace Tidemark.Game;

/// <summary>Tells what a row is about.</summary>
public sealed class ConsolePropertyTitle(string title) : IConsoleWidget
{
    public const float DefaultWidth = 420;
    private const float LeastWidth = 200;

    private readonly ConsoleText _view = ConsoleText.Create(title).SetMinWidth(LeastWidth).SetPreferredWidth(DefaultWidth);

    public Box RectTransform => _view.RectTransform;
    public bool Visible { get => _view.Visible; set => _view.Visible = value; }

    /// <summary>It fades while nothing in its row can be used.</summary>
    public bool Enabled { get => _view.Usable; set => _view.Usable = value; }
}

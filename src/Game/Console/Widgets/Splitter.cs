namespace Tidemark.Game;

/// <summary>A thin line between widgets.</summary>
public sealed class Splitter : IConsoleWidget
{
    private readonly SplitterView _view = SplitterView.Create();

    public Splitter(LayoutOrientation orientation) => _view.SetOrientation(orientation);

    public Box RectTransform => _view.RectTransform;
    public bool Visible { get => _view.Visible; set => _view.Visible = value; }
}

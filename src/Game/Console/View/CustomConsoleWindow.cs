namespace Tidemark.Game;

/// <summary>The base of windows that add their tools themselves.</summary>
public abstract class CustomConsoleWindow : IConsoleContainerWidget, ILayoutSpacingApi, ILayoutPaddingApi
{
    private readonly ConsoleWindow _window = ConsoleWindow.Create();

    public IReadOnlyList<IConsoleWidget> Widgets => _window.Widgets;
    public Box RectTransform => _window.RectTransform;
    public bool Visible { get => _window.Visible; set => _window.Visible = value; }
    public bool Interactable { get => _window.Interactable; set => _window.Interactable = value; }
    public float Spacing { get => _window.Spacing; set => _window.Spacing = value; }
    public Edges Padding { get => _window.Padding; set => _window.Padding = value; }
    public string Caption { get => _window.Caption; set => _window.Caption = value; }

    public void AddWidget(IConsoleWidget widget) => _window.AddWidget(widget);
}

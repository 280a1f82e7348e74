namespace Tidemark.Game;

/// <summary>A row that begins with a title.</summary>
public sealed class ConsolePropertyLayout : IConsoleContainerWidget
{
    private readonly ConsoleHorizontalLayout _row = ConsoleHorizontalLayout.Create();
    private readonly List<IConsoleWidget> _widgets = [];
    private readonly List<IConsoleInteractableWidget> _interactableWidgets = [];

    public ConsolePropertyLayout(string title)
    {
        Title = _row.AddPropertyTitle(title);
        _row.FrameUpdate += ShowWhetherUsable;
    }

    public ConsolePropertyTitle Title { get; }

    /// <summary>All widgets of the row but the title.</summary>
    public IReadOnlyList<IConsoleWidget> Widgets => _widgets;

    public Box RectTransform => _row.RectTransform;
    public bool Visible { get => _row.Visible; set => _row.Visible = value; }
    public bool Interactable { get => _row.Interactable; set => _row.Interactable = value; }

    public void AddWidget(IConsoleWidget widget)
    {
        _widgets.Add(widget);
        _row.AddWidget(widget);
        if (widget is IConsoleInteractableWidget interactable)
            _interactableWidgets.Add(interactable);
    }

    private void ShowWhetherUsable()
    {
        if (_interactableWidgets.Count == 0)
            return;
        var isUsable = false;
        for (var i = 0; i < _interactableWidgets.Count && !isUsable; i++)
            isUsable = _interactableWidgets[i].Interactable;
        Title.Enabled = isUsable;
    }
}

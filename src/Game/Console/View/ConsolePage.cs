namespace Tidemark.Game;

/// <summary>A page of the dashboard, with widgets in one or two columns.</summary>
public class ConsolePage : Component, INeedsBox, IConsolePage
{
    [Authored] private Transform _contentRoot = null!;
    [Authored] private Transform? _secondColumn;
    [Authored] private Group _canvasGroup = null!;

    private readonly List<IConsoleWidget> _widgets = [];

    public virtual string Title { get; set; } = "";
    public virtual IReadOnlyList<IConsoleWidget> Widgets => _widgets;
    public virtual Box RectTransform => GetComponent<Box>()!;
    public virtual bool Visible { get => SceneObject.IsActive; set => SceneObject.SetActive(value); }
    public virtual bool Interactable { get => _canvasGroup.IsInteractable; set => _canvasGroup.IsInteractable = value; }
    public Transform ContentRoot => _contentRoot;

    public static ConsolePage Create(bool scrollable) => InternalResources.CreateFromResource<ConsolePage>(scrollable ? "Pages/ScrollableEmptyPage" : "Pages/EmptyPage");

    public virtual void AddWidget(IConsoleWidget widget)
    {
        _widgets.Add(widget);
        widget.RectTransform.Transform.SetParent(_contentRoot, keepWorldPlacement: false);
    }

    /// <summary>Divides the widgets between two columns of about the same height.</summary>
    internal void Spread()
    {
        if (_secondColumn is null)
            return;
        var all = _widgets.Sum(widget => widget.RectTransform.Rect.Height);
        var (first, count) = (0f, 0);
        while (count < _widgets.Count && MathF.Abs(all - 2 * (first + _widgets[count].RectTransform.Rect.Height)) <= MathF.Abs(all - 2 * first))
            first += _widgets[count++].RectTransform.Rect.Height;
        for (var i = Math.Max(1, count); i < _widgets.Count; i++)
            _widgets[i].RectTransform.Transform.SetParent(_secondColumn, keepWorldPlacement: false);
        _secondColumn.SceneObject.SetActive(_secondColumn.ChildCount > 0);
    }
}

using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>The open console: a toolbar, and pages beside each other.</summary>
public sealed class ConsoleDashboard : Component, INeedsBox, IConsoleDashboardDesigner
{
    [Authored] private Transform _toolbar = null!;
    [Authored] private Transform _pagesRoot = null!;
    [Authored] private ConsoleDashboardScroll _scroll = null!;
    [Authored] private LoomButton _pageLeftButton = null!;
    [Authored] private LoomButton _pageRightButton = null!;
    [Authored] private LoomButton _closeConsoleButton = null!;
    [Authored] private Text _pageTitle = null!;

    private readonly List<IConsolePage> _pages = [];
    private int _selectedPageIndex;
    private bool _isFirstOpen = true;

    public event Action? CloseConsoleTriggered;

    public IReadOnlyList<IConsolePage> Pages => _pages;
    public int SelectedPageIndex => _selectedPageIndex;
    public bool IsOpen { get; private set; }

    internal IConsolePage? SelectedPage => _selectedPageIndex >= 0 && _selectedPageIndex < _pages.Count ? _pages[_selectedPageIndex] : null;

    public void Open()
    {
        _pageLeftButton.SceneObject.SetActive(_pages.Count > 1);
        _pageRightButton.SceneObject.SetActive(_pages.Count > 1);
        SceneObject.SetActive(true);
        IsOpen = true;
        // The console takes all keys from now on.
        World.Ui.Edited?.EndEditing();
        World.Input.IsTakenOver = true;
        if (!_isFirstOpen)
            return;
        _isFirstOpen = false;
        World.Ui.LayoutAll();
        foreach (var page in _pages)
            (page as ConsolePage)?.Spread();
        World.Ui.LayoutAll();
        MoveToPage(_selectedPageIndex, animate: false);
        ShowTitle();
    }

    public void Close()
    {
        if (IsOpen)
            World.Input.IsTakenOver = false;
        IsOpen = false;
        SceneObject.SetActive(false);
    }

    public void AddPage(IConsolePage page)
    {
        _pages.Add(page);
        page.RectTransform.Transform.SetParent(_pagesRoot, keepWorldPlacement: false);
        page.RectTransform.Transform.LocalScale = Vector3.One;
        _scroll.Columns = _pages.Count;
    }

    public void AddToolbarWidget(IConsoleDashboardWidget widget) => widget.RectTransform.Transform.SetParent(_toolbar, keepWorldPlacement: false);

    public void MoveToPage(int index, bool animate)
    {
        if (IsOpen)
            _scroll.SnapToCell(index, 0, animate);
        else
            _selectedPageIndex = index;
    }

    public void MoveToPage(IConsolePage page, bool animate)
    {
        if (_pages.IndexOf(page) is var index and >= 0)
            MoveToPage(index, animate);
    }

    internal void CloseConsole() => CloseConsoleTriggered?.Invoke();
    internal void TurnPage(int by) => MoveToPage(_selectedPageIndex + by, animate: true);

    protected override void OnCreated()
    {
        _pageLeftButton.OnClick += () => TurnPage(-1);
        _pageRightButton.OnClick += () => TurnPage(1);
        _closeConsoleButton.OnClick += CloseConsole;
        _scroll.ContentPositionChanged += OnScrolled;
    }

    protected override void OnDestroyed() => _scroll.ContentPositionChanged -= OnScrolled;

    private void OnScrolled()
    {
        if (_scroll.GetCellIndex(_scroll.ContentPosition).X is var index && (index < 0 || index >= _pages.Count || index == _selectedPageIndex))
            return;
        _selectedPageIndex = index;
        ShowTitle();
    }

    private void ShowTitle() => _pageTitle.Value = SelectedPage is { Title.Length: > 0 } page ? page.Title : (_selectedPageIndex + 1).ToString(CultureInfo.InvariantCulture);
}

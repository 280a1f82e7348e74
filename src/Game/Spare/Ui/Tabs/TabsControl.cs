namespace Tidemark.Game;

/// <summary>Shows the page of the selected tab.</summary>
public class TabsControl : Component, ILoomUi
{
    [Authored] private Group? _group;
    [Authored] private List<TabButton> _tabs = [];
    [Authored] private List<TabPage> _pages = [];

    private int _selectedIdx = -1;

    public event Action<int>? SelectionChanged;

    public virtual float alpha { get => Group.Alpha; set => Group.Alpha = value; }

    /// <summary>-1 before the first choice.</summary>
    public int SelectedIdx
    {
        get => _selectedIdx;
        set
        {
            if (_selectedIdx == value)
                return;
            if (_selectedIdx >= 0)
                _tabs[_selectedIdx].IsSelected = _pages[_selectedIdx].IsSelected = false;
            // Set before the tab is told, since the tab reports back.
            _selectedIdx = value;
            _tabs[value].IsSelected = _pages[value].IsSelected = true;
            SelectionChanged?.Invoke(value);
        }
    }

    private Group Group => _group ??= SceneObject.GetRequiredComponent<Group>();

    protected override void OnCreated()
    {
        if (_tabs.Count != _pages.Count)
        {
            Log.Error($"TabsControl ({Name}): Tabs and Pages don't match!");
            Enabled = false;
            return;
        }
        for (var i = 0; i < _tabs.Count; i++)
            _tabs[i].Idx = _pages[i].Idx = i;
    }

    protected override void OnEnabled()
    {
        foreach (var tab in _tabs)
        {
            tab.Selected += OnTabSelected;
            tab.Deselected += OnTabDeselected;
        }
    }

    protected override void OnDisabled()
    {
        foreach (var tab in _tabs)
        {
            tab.Selected -= OnTabSelected;
            tab.Deselected -= OnTabDeselected;
        }
    }

    protected virtual void OnTabSelected(TabButton tab) => SelectedIdx = tab.Idx;
    protected virtual void OnTabDeselected(TabButton tab) { }
}

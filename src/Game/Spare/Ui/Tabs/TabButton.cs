namespace Tidemark.Game;

/// <summary>Chooses a page of a <see cref="TabsControl"/>.</summary>
public sealed class TabButton : LoomButton
{
    [Authored] private SceneObject? _chosen;            // seen while the tab is selected

    private bool _isSelected;

    public event Action<TabButton>? Selected;
    public event Action<TabButton>? Deselected;

    public int Idx { get; internal set; } = int.MinValue;

    /// <summary>Clicks do not select a locked tab. Code still can.</summary>
    public bool IsLocked { get; set; }

    public bool IsSelected
    {
        get => _isSelected;
        set
        {
            if (_isSelected == value)
                return;
            _isSelected = value;
            _chosen?.SetActive(value);
            (value ? Selected : Deselected)?.Invoke(this);
        }
    }

    protected override void Click()
    {
        if (!IsLocked)
            IsSelected = true;
        base.Click();
    }
}

namespace Tidemark.Game;

/// <summary>What is seen while its tab is selected.</summary>
public sealed class TabPage : Component, ILoomUi
{
    [Authored] private Group? _group;

    private bool _isSelected;

    public event Action<TabPage>? Selected;
    public event Action<TabPage>? Deselected;

    public int Idx { get; internal set; } = int.MinValue;

    public float alpha { get => Group.Alpha; set => Group.Alpha = value; }

    public bool IsSelected
    {
        get => _isSelected;
        set
        {
            if (_isSelected == value)
                return;
            _isSelected = value;
            SceneObject.SetActive(value);
            (value ? Selected : Deselected)?.Invoke(this);
        }
    }

    private Group Group => _group ??= SceneObject.GetRequiredComponent<Group>();
}

namespace Tidemark.Game;

/// <summary>The visible part of a dropdown.</summary>
public sealed class DropdownView : SizedWidgetView
{
    [Authored] private Text _caption = null!;
    [Authored] private Box _list = null!;

    public Dropdown Dropdown => field ??= GetComponent<Dropdown>()!;
    public string Caption { get => _caption.Value; set => _caption.Value = value; }

    /// <summary>The most lines of the list. A longer list scrolls.</summary>
    public int MaxLines
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _list.Size = _list.Size with { Y = RectTransform.Size.Y * value };
        }
    }

    public static DropdownView CreateView() => InternalResources.CreateFromResource<DropdownView>("Controls/DropdownView");
}

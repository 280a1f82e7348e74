namespace Tidemark.Game;

/// <summary>A choice from a list, or none.</summary>
public abstract class DropdownBase<TSelf, TValue> : ViewedWidget, IValueApi<TValue?>, IValueChangedApi<TSelf> where TSelf : DropdownBase<TSelf, TValue>
{
    private const int UsualLines = 10;

    private readonly DropdownView _view;
    private int _selectedItemIndex = -1;
    private TValue? _value;
    private bool _dismissViewEvents;

    protected DropdownBase() : this(DropdownView.CreateView()) { }

    private DropdownBase(DropdownView view) : base(view)
    {
        _view = view;
        view.MaxLines = UsualLines;
        Items = [];
        view.Dropdown.Changed += OnPicked;
    }

    public event Action<TSelf>? ValueChanged;

    /// <summary>When the items are replaced, none of them is selected.</summary>
    public DropdownItemsCollection<TValue> Items
    {
        get;
        set
        {
            field = value;
            _view.Dropdown.Options = value.OptionsList;
            Select(-1, raiseEvent: false);
        }
    }

    public override bool Interactable { get => _view.Dropdown.IsInteractable; set => _view.Dropdown.IsInteractable = value; }
    public int MaxLines { get => _view.MaxLines; set => _view.MaxLines = value; }

    /// <summary>What <see cref="Value"/> is while nothing is selected.</summary>
    public virtual TValue? UndefinedValue => default;

    public virtual string UndefinedValueText => "<none>";
    public bool HasValue => _selectedItemIndex >= 0;

    /// <summary>The number of the selected item, counted from 0; -1 for none.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The number is higher than that of the last item.</exception>
    public int SelectedItemIndex
    {
        get => _selectedItemIndex;
        set
        {
            FillIfEmpty();
            Select(value, raiseEvent: false);
        }
    }

    /// <summary>The selected value. Setting a value that is not in the list clears the selection.</summary>
    public TValue? Value
    {
        get => _value;
        set
        {
            FillIfEmpty();
            Select(value is null ? -1 : Items.IndexOf(value), raiseEvent: false);
        }
    }

    public TSelf SetMaxLines(int lines)
    {
        MaxLines = lines;
        return (TSelf)this;
    }

    public TSelf SetSelectedItemIndex(int index)
    {
        SelectedItemIndex = index;
        return (TSelf)this;
    }

    public TSelf SetValue(TValue? value)
    {
        Value = value;
        return (TSelf)this;
    }

    /// <param name="text">The text in the list; null for the text of the value.</param>
    public TSelf AddItem(TValue value, string? text = null)
    {
        Items.Add(value, text);
        return (TSelf)this;
    }

    public TSelf AddItems(params IEnumerable<TValue> values)
    {
        foreach (var value in values)
            Items.Add(value);
        return (TSelf)this;
    }

    public TSelf AddItems(params IEnumerable<(TValue Value, string Text)> items)
    {
        foreach (var (value, text) in items)
            Items.Add(value, text);
        return (TSelf)this;
    }

    /// <summary>Fills an empty list with the usual items.</summary>
    protected virtual void FillItems() { }

    protected void FillIfEmpty()
    {
        if (Items.Count == 0)
            FillItems();
    }

    private void OnPicked(int index)
    {
        if (!_dismissViewEvents)
            Select(index, raiseEvent: true);
    }

    private void Select(int index, bool raiseEvent)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, Items.Count);
        _selectedItemIndex = Math.Max(-1, index);
        _value = HasValue ? Items[_selectedItemIndex].Value : UndefinedValue;
        Show(raiseEvent);
    }

    private void Show(bool raiseEvent)
    {
        _dismissViewEvents = true;
        _view.Dropdown.Value = _selectedItemIndex;
        _dismissViewEvents = false;
        _view.Caption = HasValue ? Items[_selectedItemIndex].Text : UndefinedValueText;
        if (raiseEvent)
            ValueChanged?.Invoke((TSelf)this);
    }
}

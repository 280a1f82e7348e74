namespace Tidemark.Game;

/// <summary>Several numbers that belong together, beside each other in a row.</summary>
public abstract class MultipleValuesInputField<TSelf, TValue> : IConsoleInteractableWidget, IValueApi<TValue>, IValueChangedApi<TSelf>, IEndEditChangedApi<TSelf>
    where TSelf : MultipleValuesInputField<TSelf, TValue>
    where TValue : struct
{
    private readonly IConsoleContainerWidget _layout;
    private readonly FloatInputField[] _fields;
    private TValue _value;

    /// <param name="layout">The row, which may have a title already.</param>
    /// <param name="names">One letter for each number.</param>
    protected MultipleValuesInputField(IConsoleContainerWidget layout, string names)
    {
        _layout = layout;
        _fields = [.. names.Select(AddField)];
    }

    public event Action<TSelf>? ValueChanged;
    public event Action<TSelf>? EndEdit;

    public Box RectTransform => _layout.RectTransform;
    public bool Visible { get => _layout.Visible; set => _layout.Visible = value; }
    public bool Interactable { get => _layout.Interactable; set => _layout.Interactable = value; }
    public TValue Value { get => _value; set => SetValue(value, raiseEvent: false); }

    public TSelf SetValue(TValue value)
    {
        Value = value;
        return (TSelf)this;
    }

    public void SetValue(TValue value, bool raiseEvent)
    {
        _value = value;
        for (var i = 0; i < _fields.Length; i++)
            _fields[i].Value = GetPart(value, i);
        if (raiseEvent)
            ValueChanged?.Invoke((TSelf)this);
    }

    protected abstract float GetPart(TValue value, int index);
    protected abstract TValue WithPart(TValue value, int index, float part);

    private FloatInputField AddField(char name, int index)
    {
        _layout.AddText($"{name}:");
        return _layout.AddFloatInputField()
            .AddValueChangedHandler(field =>
            {
                // The field itself still shows what is being written.
                _value = WithPart(_value, index, field.Value);
                ValueChanged?.Invoke((TSelf)this);
            })
            .AddEndEditHandler(_ => EndEdit?.Invoke((TSelf)this));
    }
}

namespace Tidemark.Game;

/// <summary>A value that is written as text. Text that makes no sense changes nothing, and is gone when the writing ends.</summary>
public abstract class SingleValueInputField<TSelf, TValue> : ViewedWidget, IValueApi<TValue>, IValueChangedApi<TSelf>, IEndEditChangedApi<TSelf>
    where TSelf : SingleValueInputField<TSelf, TValue>
{
    private readonly InputFieldView _view;
    private TValue _value;
    private bool _valueModified;
    private bool _dismissViewEvents;

    protected SingleValueInputField(TValue value, ITextInputValidator? validator) : this(InputFieldView.CreateView(), value) => Validator = validator;

    private SingleValueInputField(InputFieldView view, TValue value) : base(view)
    {
        (_view, _value) = (view, value);
        view.InputField.Check = (text, index, c) => Validator?.ValidateInput(text, index, c) ?? c;
        view.InputField.Changed += OnTextChanged;
        view.InputField.Ended += _ => OnEnded();
        Show();
    }

    public event Action<TSelf>? ValueChanged;
    public event Action<TSelf>? EndEdit;

    public override bool Interactable { get => _view.InputField.IsInteractable; set => _view.InputField.IsInteractable = value; }
    public TValue Value { get => _value; set => SetValue(value, raiseEvent: false); }

    protected ITextInputValidator? Validator { get; set; }

    public TSelf SetValue(TValue value)
    {
        Value = value;
        return (TSelf)this;
    }

    public void SetValue(TValue value, bool raiseEvent)
    {
        _value = value;
        Show();
        if (raiseEvent)
            ValueChanged?.Invoke((TSelf)this);
    }

    protected abstract bool TryConvertStringToValue(string text, out TValue value);
    protected abstract string ConvertValueToString(TValue value);

    /// <summary>Whether a text that is still being written is left as it is, though its value would be shown in another way.</summary>
    protected virtual bool IsUnfinished(string text) => false;

    private void OnTextChanged(string text)
    {
        if (_dismissViewEvents || !TryConvertStringToValue(text, out var value))
            return;
        var isNew = !EqualityComparer<TValue>.Default.Equals(_value, value);
        _value = value;
        if (!IsUnfinished(text))
            Show();
        if (!isNew)
            return;
        _valueModified = true;
        ValueChanged?.Invoke((TSelf)this);
    }

    private void OnEnded()
    {
        Show();
        if (!_valueModified)
            return;
        _valueModified = false;
        EndEdit?.Invoke((TSelf)this);
    }

    private void Show()
    {
        _dismissViewEvents = true;
        _view.Text = ConvertValueToString(_value);
        _dismissViewEvents = false;
    }
}

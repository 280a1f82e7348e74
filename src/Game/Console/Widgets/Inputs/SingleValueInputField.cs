namespace Tidemark.Game;

/// <summary>A value that is written as text. Text that makes no sense changes nothing, and is replaced when the writing ends.</summary>
public abstract class SingleValueInputField<TSelf, TValue> : InputFieldBase<TSelf, TValue>
    where TSelf : SingleValueInputField<TSelf, TValue>
{
    private readonly InputFieldView _view;
    private bool _valueModified;
    private bool _dismissViewEvents;

    protected SingleValueInputField(TValue value, ITextInputValidator? validator) : this(InputFieldView.CreateView(), value) => Validator = validator;

    private SingleValueInputField(InputFieldView view, TValue value) : base(view, value)
    {
        _view = view;
        view.InputField.Check = (text, index, c) => Validator?.ValidateInput(text, index, c) ?? c;
        view.InputField.Changed += OnTextChanged;
        view.InputField.Ended += _ => OnEnded();
        Show();
    }

    public override bool Interactable { get => _view.InputField.IsInteractable; set => _view.InputField.IsInteractable = value; }

    protected ITextInputValidator? Validator { get; set; }

    protected abstract bool TryConvertStringToValue(string text, out TValue value);
    protected abstract string ConvertValueToString(TValue value);

    /// <summary>Whether the text must stay as it is, because the developer has not finished writing.</summary>
    protected virtual bool IsUnfinished(string text) => false;

    protected sealed override void Show()
    {
        _dismissViewEvents = true;
        _view.Text = ConvertValueToString(Value);
        _dismissViewEvents = false;
    }

    private void OnTextChanged(string text)
    {
        if (_dismissViewEvents || !TryConvertStringToValue(text, out var value))
            return;
        if (!EqualityComparer<TValue>.Default.Equals(Value, value))
        {
            _valueModified = true;
            TakeWritten(value);
        }
        if (!IsUnfinished(text))
            Show();
    }

    private void OnEnded()
    {
        Show();
        if (!_valueModified)
            return;
        _valueModified = false;
        RaiseEndEdit();
    }
}

namespace Tidemark.Game;

/// <summary>A value that the developer can write.</summary>
public abstract class InputFieldBase<TSelf, TValue>(IConsoleWidget view, TValue value) : ViewedWidget(view), IValueApi<TValue>, IValueChangedApi<TSelf>, IEndEditChangedApi<TSelf>
    where TSelf : InputFieldBase<TSelf, TValue>
{
    private TValue _value = value;

    public event Action<TSelf>? ValueChanged;
    public event Action<TSelf>? EndEdit;

    public TValue Value { get => _value; set => SetValue(value, raiseEvent: false); }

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

    protected abstract void Show();

    /// <summary>Takes the value that the developer is still writing, and leaves his text as it is.</summary>
    protected void TakeWritten(TValue value)
    {
        _value = value;
        ValueChanged?.Invoke((TSelf)this);
    }

    protected void RaiseEndEdit() => EndEdit?.Invoke((TSelf)this);
}

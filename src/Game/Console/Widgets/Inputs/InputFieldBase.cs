namespace Tidemark.Game;

/// <summary>A value that can be written. What code sets is not told to anybody.</summary>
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

    /// <summary>Writes the value where the developer sees it.</summary>
    protected abstract void Show();

    /// <summary>Goes on with what the developer is still writing, and leaves that as it is.</summary>
    protected void TakeWritten(TValue value)
    {
        _value = value;
        ValueChanged?.Invoke((TSelf)this);
    }

    protected void RaiseEndEdit() => EndEdit?.Invoke((TSelf)this);
}

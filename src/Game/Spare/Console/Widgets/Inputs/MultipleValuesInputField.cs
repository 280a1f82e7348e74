namespace Tidemark.Game;

/// <summary>A row of fields for the parts of one value.</summary>
public abstract class MultipleValuesInputField<TSelf, TValue> : InputFieldBase<TSelf, TValue>
    where TSelf : MultipleValuesInputField<TSelf, TValue>
    where TValue : struct
{
    private readonly IConsoleContainerWidget _layout;
    private readonly FloatInputField[] _fields;

    /// <param name="names">One letter for each part.</param>
    protected MultipleValuesInputField(IConsoleContainerWidget layout, string names) : base(layout, default)
    {
        _layout = layout;
        _fields = [.. names.Select(AddField)];
    }

    public override bool Interactable { get => _layout.Interactable; set => _layout.Interactable = value; }

    protected abstract float GetPart(TValue value, int index);
    protected abstract TValue WithPart(TValue value, int index, float part);

    protected sealed override void Show()
    {
        for (var i = 0; i < _fields.Length; i++)
            _fields[i].Value = GetPart(Value, i);
    }

    private FloatInputField AddField(char name, int index)
    {
        _layout.AddText($"{name}:");
        return _layout.AddFloatInputField()
            .AddValueChangedHandler(field => TakeWritten(WithPart(Value, index, field.Value)))
            .AddEndEditHandler(_ => RaiseEndEdit());
    }
}

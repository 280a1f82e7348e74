namespace Tidemark.Game;

/// <summary>A label that shows a value, with a text before and behind it.</summary>
public abstract class UITextValue<T> : Component
{
    [Authored] private Text? _text;
    [Authored] private string _prefix = "";
    [Authored] private string _postfix = "";

    private T _value = default!;

    public Text Text => _text ??= SceneObject.GetRequiredComponent<Text>();

    public T Value
    {
        get => _value;
        set
        {
            _value = value;
            Redraw();
        }
    }

    public virtual string FormatValue(T value) => string.Format(System.Globalization.CultureInfo.CurrentCulture, "{0}", value);

    protected void Redraw() => Text.Value = _prefix + FormatValue(_value) + _postfix;
}

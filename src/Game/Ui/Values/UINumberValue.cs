namespace Tidemark.Game;

/// <summary>A label that shows a number, short if content wants it: 12.4K.</summary>
public abstract class UINumberValue<T> : UITextValue<T> where T : struct
{
    [Authored] private NumberFormatterType _formatterType;
    [Authored] private int _fractionalDigits = 1;

    private BaseNumberFormatter? _formatter;

    public NumberFormatterType Formatter
    {
        get => _formatterType;
        set
        {
            _formatterType = value;
            _formatter = null;
            Redraw();
        }
    }

    public BaseNumberFormatter? CustomFormatter
    {
        get => _formatter;
        set
        {
            _formatterType = NumberFormatterType.Custom;
            _formatter = value;
            Redraw();
        }
    }

    public int FractionalDigits
    {
        get => _fractionalDigits;
        set
        {
            _fractionalDigits = Math.Max(0, value);
            Redraw();
        }
    }

    /// <summary>What writes the number short; null if the number is written whole.</summary>
    protected BaseNumberFormatter? GetFormatter() => _formatter ??= _formatterType switch
    {
        NumberFormatterType.None or NumberFormatterType.Custom => null,
        NumberFormatterType.AANotation => new AANotationNumberFormatter(),
        NumberFormatterType.SI => new SINumberFormatter(),
        _ => throw new NotImplementedException(_formatterType.ToString()),
    };
}

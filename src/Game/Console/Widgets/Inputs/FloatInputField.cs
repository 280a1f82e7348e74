using System.Globalization;

namespace Tidemark.Game;

/// <summary>A field for a number, which may have decimals after a point or a comma.</summary>
public sealed class FloatInputField() : SingleValueInputField<FloatInputField, float>(0, DigitsInputValidator.FloatValidator)
{
    protected override bool TryConvertStringToValue(string text, out float value)
    {
        value = 0;
        if (text.Length == 0)
            return true;
        text = text.Replace(',', '.');
        return !text.EndsWith('.') && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
    }

    protected override string ConvertValueToString(float value) => value.ToString(CultureInfo.CurrentCulture);

    // While the developer types 1.05, the text is 1.0 for a moment. It must not be shortened to 1 then.
    protected override bool IsUnfinished(string text) => text.EndsWith('0') && text.AsSpan().IndexOfAny('.', ',') >= 0;
}

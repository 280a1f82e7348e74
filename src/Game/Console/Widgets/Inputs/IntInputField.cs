using System.Globalization;

namespace Tidemark.Game;

public sealed class IntInputField() : SingleValueInputField<IntInputField, int>(0, DigitsInputValidator.IntegerValidator)
{
    protected override bool TryConvertStringToValue(string text, out int value)
    {
        value = 0;
        return text.Length == 0 || int.TryParse(text, NumberStyles.Integer, CultureInfo.CurrentCulture, out value);
    }

    protected override string ConvertValueToString(int value) => value.ToString(CultureInfo.CurrentCulture);
}

namespace Tidemark.Game;

public sealed class StringInputField() : SingleValueInputField<StringInputField, string>("", null)
{
    public ITextInputValidator? TextInputValidator { get => Validator; set => Validator = value; }

    public StringInputField SetTextInputValidator(ITextInputValidator? validator)
    {
        TextInputValidator = validator;
        return this;
    }

    protected override bool TryConvertStringToValue(string text, out string value)
    {
        value = text;
        return true;
    }

    protected override string ConvertValueToString(string value) => value;
}

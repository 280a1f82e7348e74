namespace Tidemark.Game;

/// <summary>Lets only digits through, and perhaps one point or comma.</summary>
public sealed class DigitsInputValidator : ITextInputValidator
{
    public static readonly DigitsInputValidator IntegerValidator = new();
    public static readonly DigitsInputValidator FloatValidator = new() { AllowFloat = true };

    public bool AllowFloat { get; init; }

    public char ValidateInput(string text, int charIndex, char c) =>
        char.IsAsciiDigit(c) || AllowFloat && c is '.' or ',' && text.AsSpan().IndexOfAny('.', ',') < 0 ? c : '\0';
}

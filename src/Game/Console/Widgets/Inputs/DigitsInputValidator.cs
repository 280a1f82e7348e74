namespace Tidemark.Game;

/// <summary>Lets only digits through, and one point or comma if <see cref="AllowFloat"/> is set.</summary>
public sealed class DigitsInputValidator : ITextInputValidator
{
    public static readonly DigitsInputValidator IntegerValidator = new();
    public static readonly DigitsInputValidator FloatValidator = new() { AllowFloat = true };

    public bool AllowFloat { get; init; }

    public char ValidateInput(string text, int charIndex, char c) =>
        char.IsAsciiDigit(c) || AllowFloat && c is '.' or ',' && text.AsSpan().IndexOfAny('.', ',') < 0 ? c : '\0';
}

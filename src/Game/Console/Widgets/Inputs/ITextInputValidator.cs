namespace Tidemark.Game;

/// <summary>Checks every character that is typed.</summary>
public interface ITextInputValidator
{
    /// <returns>The character to write, or '\0' for none.</returns>
    char ValidateInput(string text, int charIndex, char c);
}

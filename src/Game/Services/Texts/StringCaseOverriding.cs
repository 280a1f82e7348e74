namespace Tidemark.Game;

/// <summary>Whether a label shows its text in small or capital letters only.</summary>
public enum StringCaseOverriding
{
    Disabled = 0,
    ToLower = 1,
    ToUpper = 2,
}

namespace Tidemark.Game;

/// <summary>A text in the content: its key, and the words for a game without translations.</summary>
public sealed class LocalizedStringValue
{
    [field: Authored(IsMain = true, Names = typeof(TextNames))] public string Key { get; private set; } = "";
    [field: Authored] public string InactiveServiceText { get; private set; } = "";
}

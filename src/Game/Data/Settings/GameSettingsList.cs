namespace Tidemark.Game;

/// <summary>A section that is a list. Files contain just the list; a text from the publisher wraps it into "_list".</summary>
public class GameSettingsList<T>
{
    [field: Authored(IsMain = true)] public List<T> List { get; private set; } = [];
}

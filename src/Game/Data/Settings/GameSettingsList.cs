namespace Tidemark.Game;

/// <summary>A section that is a list. Files write the list alone; a remote text wraps it into "_list".</summary>
public class GameSettingsList<T>
{
    [field: Authored(IsMain = true)] public List<T> List { get; private set; } = [];
}

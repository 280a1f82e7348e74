namespace Tidemark.Game;

/// <summary>A section of the settings that holds only a list. In settings that the publisher sends, it looks like this: {"_list": [...]}.</summary>
public class GameSettingsList<T>
{
    [field: Authored(IsMain = true)] public List<T> List { get; private set; } = [];
}

namespace Tidemark.Game;

/// <summary>A section of the settings that holds a list. JSON from the publisher calls the list "_list", so the list needs this class around it.</summary>
public class GameSettingsList<T>
{
    [field: Authored(IsMain = true)] public List<T> List { get; private set; } = [];
}

namespace Tidemark.Game.Cloud;

/// <summary>How grave a message of the game server's client is; the lowest value is the gravest.</summary>
public enum LogLevel
{
    Error = 0,
    Warning = 1,
    Information = 2,
    Debug = 3,
}

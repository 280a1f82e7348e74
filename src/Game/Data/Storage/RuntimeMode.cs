namespace Tidemark.Game;

/// <summary>Where a switch is on.</summary>
[Flags]
public enum RuntimeMode
{
    Disabled = 0,
    Player = 1,
    Editor = 2,
}

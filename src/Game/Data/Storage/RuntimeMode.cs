namespace Tidemark.Game;

/// <summary>The kinds of run in which a developers' switch is on.</summary>
[Flags]
public enum RuntimeMode
{
    Disabled = 0,
    Player = 1,
    Editor = 2,
}

namespace Tidemark.Game;

/// <summary>Where a switch of the developers is on: in the players' game, in an editor, or in both.</summary>
[Flags]
public enum RuntimeMode
{
    Disabled = 0,
    Player = 1,
    Editor = 2,
}

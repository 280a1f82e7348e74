using System.Numerics;

namespace Tidemark.Desktop.Play;

/// <summary>One line of a script. Places are in pixels from the upper left corner of the picture, times in ticks.</summary>
internal abstract record ScriptStep
{
    public sealed record Hold(Key[] Keys, int Ticks) : ScriptStep;

    /// <summary>Presses the mouse button, moves the mouse in a straight line and lets go.</summary>
    public sealed record Drag(Vector2 From, Vector2 To, int Ticks) : ScriptStep;

    public sealed record Move(Vector2 To) : ScriptStep;

    public sealed record Press : ScriptStep;

    public sealed record Release : ScriptStep;

    public sealed record Scroll(Vector2 Notches) : ScriptStep;

    public sealed record Type(string Text) : ScriptStep;

    public sealed record Wait(int Ticks) : ScriptStep;

    public sealed record Picture(string File) : ScriptStep;

    public sealed record Quit : ScriptStep;
}

/*
 * Records the events that reach an object, so that tests can compare them as one line of text. The
 * ears write "name event" into the Heard that they get from World.State, so the ears of one world
 * share one list and their notes stand in the order of delivery. A test puts ears into its scene
 * text, sends input and then calls Take.
 */
namespace Tidemark.Engine.Tests;

/// <summary>What the ears of a test have heard, in order.</summary>
internal sealed class Heard
{
    public List<string> Notes { get; } = [];

    /// <summary>
    /// Empties the list as well, so each call gives only what came since the last one; with no
    /// notes it gives an empty string.
    /// </summary>
    public string Take()
    {
        var all = string.Join(", ", Notes);
        Notes.Clear();
        return all;
    }
}

/// <summary>Writes down presses and clicks.</summary>
internal sealed class PressEar : Component, IPointerDown, IPointerUp, IPointerClick
{
    public void OnPointerDown(PointerEvent pointer) => Write("down");
    public void OnPointerUp(PointerEvent pointer) => Write("up");
    /// <summary>
    /// The click still comes after a gesture that was used, for example by a drag, so the note
    /// tells the two apart.
    /// </summary>
    public void OnPointerClick(PointerEvent pointer) => Write(pointer.IsUsed ? "used click" : "click");

    private void Write(string what) => World.State<Heard>().Notes.Add($"{Name} {what}");
}

/// <summary>Writes down drags.</summary>
internal sealed class DragEar : Component, IDragReady, IDragBegin, IDrag, IDragEnd
{
    public void OnDragReady(PointerEvent pointer) => Write("ready");
    public void OnDragBegin(PointerEvent pointer) => Write("begin");
    public void OnDrag(PointerEvent pointer) => Write("drag");
    public void OnDragEnd(PointerEvent pointer) => Write("end");

    private void Write(string what) => World.State<Heard>().Notes.Add($"{Name} {what}");
}

/// <summary>Writes down when the mouse comes and goes.</summary>
internal sealed class HoverEar : Component, IPointerEnter, IPointerLeave
{
    public void OnPointerEnter(PointerEvent pointer) => World.State<Heard>().Notes.Add($"{Name} enter");
    public void OnPointerLeave(PointerEvent pointer) => World.State<Heard>().Notes.Add($"{Name} leave");
}

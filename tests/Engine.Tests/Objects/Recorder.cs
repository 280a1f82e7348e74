/*
 * A component for tests that turns each callback into a line of text, such as "a update", and can
 * run an action at that moment. All callbacks go through Note, which writes the line first and
 * then takes the matching action out of Then and runs it.
 */
namespace Tidemark.Engine.Tests;

/// <summary>Writes down its callbacks and then does what a test has hung onto them.</summary>
public sealed class Recorder : Component
{
    /// <summary>
    /// Can be replaced, so that several recorders write into one list and the order between objects
    /// shows.
    /// </summary>
    public List<string> Notes { get; set; } = [];

    /// <summary>What happens in a callback, by the word that it writes down; each happens once.</summary>
    public Dictionary<string, Action<Recorder>> Then { get; } = [];

    protected internal override void OnCreated() => Note("created");
    protected internal override void OnEnabled() => Note("enabled");
    protected internal override void OnStarted() => Note("started");
    protected internal override void OnPhysicsStep() => Note("step");
    protected internal override void OnUpdate() => Note("update");
    protected internal override void OnLateUpdate() => Note("late");
    /// <summary>
    /// The word includes the other's name, so a hook for it needs a key such as "enter c".
    /// </summary>
    protected internal override void OnTriggerEnter(Collider other) => Note($"enter {other.Name}");
    protected internal override void OnTriggerStay(Collider other) => Note($"stay {other.Name}");
    protected internal override void OnTriggerExit(Collider other) => Note($"exit {other.Name}");
    protected internal override void OnApplicationPause(bool paused) => Note(paused ? "paused" : "resumed");
    protected internal override void OnApplicationFocus(bool focused) => Note(focused ? "focused" : "unfocused");
    protected internal override void OnApplicationQuit() => Note("quit");
    protected internal override void OnDisabled() => Note("disabled");
    protected internal override void OnDestroyed() => Note("destroyed");

    private void Note(string what)
    {
        Notes.Add($"{Name} {what}");
        // The action is removed before it runs, so it can't set itself off again by causing the
        // same callback.
        if (Then.Remove(what, out var next))
            next(this);
    }
}

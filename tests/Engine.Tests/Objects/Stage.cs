namespace Tidemark.Engine.Tests;

/// <summary>A world with some recorders: <c>a</c> with the child <c>b</c>, and <c>c</c> beside them.</summary>
public sealed class Stage : IDisposable
{
    private readonly List<string> _notes = [];

    public Stage()
    {
        A = Add("a");
        B = Add("b", A);
        C = Add("c");
        World.Tick();
        _notes.Clear();
    }

    public World World { get; } = new() { ThrowsErrors = true };
    public Recorder A { get; }
    public Recorder B { get; }
    public Recorder C { get; }

    public Recorder Add(string name, Recorder? parent = null, Action<Recorder>? prepare = null) =>
        World.CreateObject(name, parent?.Transform).AddComponent<Recorder>(recorder =>
        {
            recorder.Notes = _notes;
            prepare?.Invoke(recorder);
        });

    /// <summary>What was written down since the last time.</summary>
    public string TakeNotes()
    {
        var text = string.Join(", ", _notes);
        _notes.Clear();
        return text;
    }

    public void Dispose() => World.Dispose();
}

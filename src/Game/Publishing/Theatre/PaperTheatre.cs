namespace Tidemark.Game;

/// <summary>A small stage on which the animals of the islands play. Each visit shows the next play.</summary>
public sealed class PaperTheatre : Component
{
    [Authored] private List<SceneObject> _plays = [];
    [Authored] private float _length = 10;              // seconds of each play

    private readonly List<Puppet> _puppets = [];

    public float Length => _length;
    public float Time { get; private set; }
    public bool IsOver => Time >= _length;

    protected override void OnEnabled()
    {
        var repertoire = World.State<Repertoire>();
        for (var i = 0; i < _plays.Count; i++)
            _plays[i].SetActive(i == repertoire.Next % _plays.Count);
        repertoire.Next++;
        Time = 0;
        _puppets.Clear();
        SceneObject.GetComponentsInChildren(_puppets);
        ShowPuppets();
    }

    // In real time: the game is paused meanwhile.
    protected override void OnUpdate()
    {
        Time += World.Clock.UnscaledDeltaTime;
        ShowPuppets();
    }

    private void ShowPuppets()
    {
        foreach (var puppet in _puppets)
            puppet.ShowAt(Time);
    }

    private sealed class Repertoire
    {
        public int Next { get; set; }
    }
}

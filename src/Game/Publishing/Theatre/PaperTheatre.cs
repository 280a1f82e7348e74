namespace Tidemark.Game;

/// <summary>A small stage on which paper animals perform short plays. Each time it opens, it shows the next play.</summary>
public sealed class PaperTheatre : Component
{
    private const string Preference = "next_play";

    [Authored] private List<SceneObject> _plays = [];
    [Authored] private float _length = 10;              // seconds of each play

    private readonly List<Puppet> _puppets = [];

    public float Length => _length;
    public float Time { get; private set; }
    public bool IsOver => Time >= _length;

    protected override void OnEnabled()
    {
        var next = World.Preferences.GetInt(Preference) % _plays.Count;
        for (var i = 0; i < _plays.Count; i++)
            _plays[i].SetActive(i == next);
        World.Preferences.Set(Preference, next + 1);
        Time = 0;
        _puppets.Clear();
        SceneObject.GetComponentsInChildren(_puppets);
        ShowPuppets();
    }

    // In real time, as the game is paused during the play.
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
}

namespace Tidemark.Game;

/// <summary>The missions of one level, in the order in which they come.</summary>
public sealed class MissionsList
{
    public MissionsList() { }

    public MissionsList(string levelName) => LevelName = levelName;

    [field: Authored(Names = typeof(LevelNames))] public string LevelName { get; private set; } = "";
    [field: Authored] public List<string> Missions { get; private set; } = [];

    public void AppendMission(string mission)
    {
        if (!Missions.Contains(mission))
            Missions.Add(mission);
    }
}

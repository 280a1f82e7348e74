namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private MissionSettings _missionSettings = new();

    /// <summary>Seconds before the camera flies to the target of a mission.</summary>
    public float TutorialCameraDelayTime => _missionSettings.TutorialCameraDelayTime;

    /// <summary>Seconds that the camera stays at the target.</summary>
    public float TutorialCameraFocusTime => _missionSettings.TutorialCameraFocusTime;

    /// <summary>Missions that every level leaves out.</summary>
    public IReadOnlyList<string> DisabledTutorials => _missionSettings.DisabledTutorials;

    public bool OverrideXpForCellsEnable => _missionSettings.OverrideXpForCellsEnable;
    public int OverridedXpForCell => _missionSettings.OverridedXpForCell;

    /// <summary>The missions of all islands, in the order in which the player gets there.</summary>
    public IReadOnlyList<MissionsList> MissionLists => _missionSettings.Missions;

    public MissionsList? GetMissionsListFor(string level) => _missionSettings.Missions.Find(list => list.LevelName == level);

    /// <summary>The settings can change how much a mission asks for. This is the new number, or -1 if they do not change it.</summary>
    public int GetNewMissionTarget(string missionKey) => _missionSettings.MissionTargetOverrides.Find(target => target.MissionKey == missionKey)?.Target ?? -1;

    public sealed class MissionTargetOverride
    {
        [field: Authored(Names = typeof(MissionNames))] public string MissionKey { get; private set; } = "";
        [field: Authored] public int Target { get; private set; }
    }

    private sealed class MissionSettings
    {
        [field: Authored] public List<MissionsList> Missions { get; private set; } = [];
        [field: Authored] public List<MissionTargetOverride> MissionTargetOverrides { get; private set; } = [];
        [field: Authored] public float TutorialCameraDelayTime { get; private set; } = 1;
        [field: Authored] public float TutorialCameraFocusTime { get; private set; } = 1;
        [field: Authored(Names = typeof(MissionNames))] public List<string> DisabledTutorials { get; private set; } = [];
        [field: Authored] public bool OverrideXpForCellsEnable { get; private set; }
        [field: Authored] public int OverridedXpForCell { get; private set; } = 5;
    }
}

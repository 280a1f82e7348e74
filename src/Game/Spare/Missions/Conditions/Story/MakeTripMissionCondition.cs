namespace Tidemark.Game;

/// <summary>Asks for voyages, and counts those since the last mission of its kind. Each voyage ends in a new level, where the mission starts again and reads their number.</summary>
public sealed class MakeTripMissionCondition : MissionCondition
{
    protected override void OnInitialize()
    {
        Save.TutorialMakeTripID = TutorialId;
        CurrentValue = Save.TutorialCompleteTripCounter;
    }

    protected override void OnDeInitialize()
    {
        if (Save.WasTutorialCompleted(TutorialId))
            Save.TutorialMakeTripID = "";
    }
}

namespace Tidemark.Game;

/// <summary>Asks for a number of voyages. The save counts them, as each one leads to another level.</summary>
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

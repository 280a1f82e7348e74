namespace Tidemark.Game;

/// <summary>Asks for deeds of a kind. Those that no mission has counted yet count, however long ago they were done.</summary>
public abstract class DeedMissionCondition : MissionCondition
{
    private string _deed = "";

    /// <summary>The kind of deeds, as it is when the mission starts.</summary>
    protected abstract string Deed { get; }

    protected override void OnInitialize()
    {
        _deed = Deed;
        Save.DeedDone += Count;
        Count();
    }

    protected override void OnDeInitialize()
    {
        Save.DeedDone -= Count;
        if (Save.WasTutorialCompleted(TutorialId))
            Save.CountDeeds(_deed, TargetValue);
    }

    private void Count() => CurrentValue = Math.Max(CurrentValue, Save.GetUncountedDeeds(_deed));
}

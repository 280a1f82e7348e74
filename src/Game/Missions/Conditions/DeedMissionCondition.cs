namespace Tidemark.Game;

/// <summary>Asks for deeds of one kind. Even deeds of long ago count, unless an earlier mission has counted them.</summary>
public abstract class DeedMissionCondition : MissionCondition
{
    private string _deed = "";

    /// <summary>The kind of deeds that counts.</summary>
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

namespace Tidemark.Game;

/// <summary>Asks for deeds of a kind. Those that no mission has counted yet count, however long ago they were done.</summary>
public abstract class DeedMissionCondition : MissionCondition
{
    private GameSaveData? _save;
    private string _deed = "";

    /// <summary>The kind of deeds, as it is when the mission starts.</summary>
    protected abstract string Deed { get; }

    protected override void OnInitialize()
    {
        (_save, _deed) = (Save, Deed);
        _save.DeedDone += Count;
        Count();
    }

    protected override void OnDeInitialize()
    {
        if (_save is not { } save)
            return;
        save.DeedDone -= Count;
        if (save.WasTutorialCompleted(TutorialId))
            save.CountDeeds(_deed, TargetValue);
        _save = null;
    }

    private void Count() => CurrentValue = Math.Max(CurrentValue, _save!.GetUncountedDeeds(_deed));
}

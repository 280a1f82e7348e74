namespace Tidemark.Game;

/// <summary>Asks the player to do something, for example to clear a cave. If he did it before the mission, that counts too, unless an earlier mission has counted it.</summary>
public abstract class DeedMissionCondition : MissionCondition
{
    private string _deed = "";

    /// <summary>The name under which the save counts what the player has to do.</summary>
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

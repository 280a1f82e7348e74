namespace Tidemark.Game;

/// <summary>Asks for the kraken.</summary>
public sealed class DefeatKrackenMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override bool IsFulfilled => Save == GameSaveData.Current && Save.KrackenWasDefeated;

    protected override void OnInitialize()
    {
        _save = Save;
        if (_save.KrackenWasDefeated)
            ForceComplete();
        _save.OnKrackenWasDefeated += ForceComplete;
    }

    protected override void OnDeInitialize()
    {
        _save?.OnKrackenWasDefeated -= ForceComplete;
        _save = null;
    }
}

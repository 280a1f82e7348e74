namespace Tidemark.Game;

/// <summary>Asks the player to defeat the kraken.</summary>
public sealed class DefeatKrackenMissionCondition : MissionCondition
{
    public override bool IsFulfilled => Save.KrackenWasDefeated;

    protected override void OnInitialize()
    {
        if (Save.KrackenWasDefeated)
            ForceComplete();
        Save.OnKrackenWasDefeated += ForceComplete;
    }

    protected override void OnDeInitialize() => Save.OnKrackenWasDefeated -= ForceComplete;
}

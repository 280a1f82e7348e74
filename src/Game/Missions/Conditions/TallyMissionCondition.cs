namespace Tidemark.Game;

/// <summary>Watches a number in the save that only grows, such as that of fallen foes, and adds its growth to the value of the mission.</summary>
public abstract class TallyMissionCondition : MissionCondition
{
    private int _total;

    protected abstract int Total { get; }

    /// <summary>What was done before the mission and counts for it all the same.</summary>
    protected virtual int Earlier => 0;

    protected override void OnInitialize()
    {
        _total = Total;
        CurrentValue = Math.Max(CurrentValue, Earlier);
    }

    /// <summary>Adds to the mission what has come to the number since the last call.</summary>
    protected void Count()
    {
        var growth = Total - _total;
        _total += growth;
        if (growth > 0)
            CurrentValue += growth;
    }
}

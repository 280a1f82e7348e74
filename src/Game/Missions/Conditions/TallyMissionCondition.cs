namespace Tidemark.Game;

/// <summary>Asks the player to do something that the save counts, for example to defeat foes. The mission counts how much that number grows.</summary>
public abstract class TallyMissionCondition : MissionCondition
{
    private int _total;

    protected abstract int Total { get; }

    /// <summary>How much was done before the mission and still counts for it.</summary>
    protected virtual int Earlier => 0;

    protected override void OnInitialize()
    {
        _total = Total;
        CurrentValue = Math.Max(CurrentValue, Earlier);
    }

    /// <summary>Counts how much <see cref="Total"/> has grown since the last call.</summary>
    protected void Count()
    {
        var growth = Total - _total;
        _total += growth;
        if (growth > 0)
            CurrentValue += growth;
    }
}

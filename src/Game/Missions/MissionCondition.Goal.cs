namespace Tidemark.Game;

// Follows goals that run or swim, or that change with what the player carries.
public abstract partial class MissionCondition
{
    private const float LookTime = 0.5f;                    // seconds between two checks whether the goal has changed

    private Routine? _watch;
    private Transform? _goal;                               // the goal to which the hero is on his way

    /// <summary>Finds the goal for the arrow, and keeps checking it. When the goal changes, the arrow moves.</summary>
    /// <param name="find">Finds the goal, given the one to which the hero is on his way.</param>
    protected Transform? Follow(Func<Transform?, Transform?> find)
    {
        StopFollowing();
        _goal = find(_goal.IsAlive() ? _goal : null);
        _watch = StartRoutine(Watch());
        return _goal;

        IEnumerator<Wait> Watch()
        {
            do
                yield return Wait.Seconds(LookTime);
            while (WasPerformed || find(_goal) == _goal);
            UpdateHintArrow();
        }
    }

    protected void StopFollowing()
    {
        _watch?.Stop();
        _watch = null;
    }
}

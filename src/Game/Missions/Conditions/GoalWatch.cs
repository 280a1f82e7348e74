namespace Tidemark.Game;

/// <summary>
/// Moves a mission's arrow as soon as the player should go elsewhere: some goals run or swim, others change with what he carries. Who is
/// led aside for a moment, such as to goods that lie there, is led on to the same goal.
/// </summary>
internal sealed class GoalWatch(MissionCondition mission)
{
    private const float LookTime = 0.5f;                    // seconds

    private Routine? _watch;
    private Transform? _goal;                               // to which he is on his way

    /// <summary>The present goal, which is watched from now on.</summary>
    /// <param name="find">Is given the goal to which he is on his way, if any.</param>
    public Transform? Follow(Func<Transform?, Transform?> find)
    {
        Stop();
        _goal = find(_goal.IsAlive() ? _goal : null);
        _watch = mission.StartRoutine(Watch());
        return _goal;

        IEnumerator<Wait> Watch()
        {
            do
                yield return Wait.Seconds(LookTime);
            while (mission.WasPerformed || find(_goal) == _goal);
            mission.UpdateHintArrow();
        }
    }

    public void Stop()
    {
        _watch?.Stop();
        _watch = null;
    }
}

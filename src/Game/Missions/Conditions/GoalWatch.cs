namespace Tidemark.Game;

/// <summary>Moves a mission's arrow as soon as the player should go elsewhere: some goals run or swim, others change with what he carries.</summary>
internal sealed class GoalWatch(MissionCondition mission)
{
    private const float LookTime = 0.5f;                    // seconds

    private Routine? _watch;

    /// <summary>The present goal, which is watched from now on.</summary>
    /// <param name="find">Is given the goal to which he is on his way, if any.</param>
    public Transform? Follow(Func<Transform?, Transform?> find)
    {
        Stop();
        var goal = find(null);
        _watch = mission.StartRoutine(Watch());
        return goal;

        IEnumerator<Wait> Watch()
        {
            do
                yield return Wait.Seconds(LookTime);
            while (mission.WasPerformed || find(goal) == goal);
            mission.UpdateHintArrow();
        }
    }

    public void Stop()
    {
        _watch?.Stop();
        _watch = null;
    }
}

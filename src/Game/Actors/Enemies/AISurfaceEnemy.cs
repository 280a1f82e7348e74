namespace Tidemark.Game;

/// <summary>A raider who visits storages that hold goods.</summary>
public sealed class AISurfaceEnemy : AICharacter<AISurfaceEnemy, int>
{
    private const float LookPeriod = 1;         // seconds
    private const float StayTime = 3;

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        while (true)
        {
            var storages = Helpers.GetValid(AIStorage.GetInstances(), static storage => storage.ContainsResources);
            if (storages.Count == 0)
            {
                yield return Wait.Seconds(LookPeriod);
                continue;
            }
            SetDestination(storages.GetRandom());
            yield return Wait.For(FollowPath());
            yield return Wait.Seconds(StayTime);
        }
    }
}

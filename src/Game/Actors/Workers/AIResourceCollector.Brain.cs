using System.Numerics;

namespace Tidemark.Game;

// Where he goes, and what he does there.
public sealed partial class AIResourceCollector
{
    private const float SearchPause = 1;            // seconds, like the next
    private const float Patience = 10;
    private const float Courtesy = 5;               // metres around the hero

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        while (true)
        {
            _collector.ReadyToCollect = false;
            var isGathering = CollectorResourceStorage.GetAvailablePlace(_resourceType) > 0;
            yield return Wait.For(isGathering ? WorkWithResources<AIResourceSource>(isGathering) : WorkWithResources<AIStorage>(isGathering));
        }
    }

    /// <summary>Goes to the nearest place that is ready, and stays until nothing is left to do there.</summary>
    private IEnumerator<Wait> WorkWithResources<T>(bool isGathering) where T : MultiInstanceBehaviour<T>, IAICollectorTarget, IAITarget
    {
        T? target;
        do
        {
            while ((target = Helpers.GetNearestValid(Transform, MultiInstanceBehaviour<T>.GetInstances(), IsReady)) is null)
                yield return Wait.Seconds(SearchPause);
            var isReachable = false;
            yield return Wait.For(MoveTo(target, result => isReachable = result));
            yield return Wait.Frame;
            if (isReachable)
                yield return Wait.For(WorkAt(target, isGathering));
            else
                yield return Wait.Seconds(SearchPause);
        }
        while (!target.IsAlive());
    }

    private IEnumerator<Wait> WorkAt<T>(T target, bool isGathering) where T : MultiInstanceBehaviour<T>, IAICollectorTarget
    {
        // Somebody may have come before him.
        _collector.ReadyToCollect = isGathering && target.IsAlive() && IsReady(target);
        if (target.IsAlive())
            LookAt(target);
        while (!_collector.StandingOnPlace)
            yield return Wait.Frame;
        while (target.IsAlive() && IsReady(target) && (isGathering || CollectorResourceStorage.GetResource(_resourceType) > 0))
            yield return Wait.Frame;
        _collector.ReadyToCollect = !isGathering;
    }

    private bool IsReady(IAICollectorTarget target) => target.IsReady(_resourceType, _collector) && !(target is AIResourceSource source && IsLeftToHero(source));

    /// <summary>Nobody takes away what his task asks for and he is at already.</summary>
    private bool IsLeftToHero(AIResourceSource source) => MissionsManager.AsksFor(_resourceType)
        && Location.Instance?.PlayerCharacter is { } hero && Vector3.Distance(hero.Transform.Position, source.Transform.Position) < Courtesy;

    /// <summary>Whoever has stood too long thinks again: his way may be blocked, or his bag full.</summary>
    private IEnumerator<Wait> BehaviourWatchdogRoutine()
    {
        while (true)
        {
            if (_collector.StandTime > Patience)
                RestartBehaviourRoutine();
            yield return Wait.Seconds(Patience);
        }
    }
}

using System.Numerics;

namespace Tidemark.Game;

// Where a worker goes, and what he does there.
public sealed partial class AIResourceCollector
{
    private const float SearchPause = 1;            // seconds between two searches for work
    private const float Patience = 10;              // seconds between two checks whether a worker is stuck
    private const float Creep = 0.5f;               // metres; a worker who has moved less than this since the last check counts as stuck
    private const float Courtesy = 5;               // metres around the hero within which workers leave him the trees and rocks that he needs
    private const float Beside = 1;                 // metres; the hint arrow leads the hero to a tree or rock that is nearer than this to its goal

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        while (true)
        {
            _collector.ReadyToCollect = false;
            var isGathering = CollectorResourceStorage.GetAvailablePlace(_resourceType) > 0;
            yield return Wait.For(isGathering ? WorkWithResources<AIResourceSource>(isGathering) : WorkWithResources<AIStorage>(isGathering));
        }
    }

    /// <summary>Sends the worker to a place with work, and lets him stay until the work is done.</summary>
    private IEnumerator<Wait> WorkWithResources<T>(bool isGathering) where T : MultiInstanceBehaviour<T>, IAICollectorTarget, IAITarget
    {
        T? target;
        do
        {
            while ((target = Find<T>(IsUnsought) ?? Find<T>(IsReady)) is null)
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
        Func<T, bool> isUnsought = IsUnsought;
        // Another worker may have come there first.
        _collector.ReadyToCollect = isGathering && IsHis();
        if (target.IsAlive())
            LookAt(target);
        while (!_collector.StandingOnPlace)
            yield return Wait.Frame;
        while (IsHis() && (isGathering || CollectorResourceStorage.GetResource(_resourceType) > 0))
            yield return Wait.Frame;
        _collector.ReadyToCollect = !isGathering;

        // The arrow may begin to lead the hero here after the worker has chosen this place.
        bool IsHis() => target.IsAlive() && (isUnsought(target) || IsReady(target) && Find(isUnsought) is null);
    }

    private T? Find<T>(Func<T, bool> isValid) where T : MultiInstanceBehaviour<T> => Helpers.GetNearestValid(Transform, MultiInstanceBehaviour<T>.GetInstances(), isValid);

    /// <summary>Whether the place is ready and the arrow does not lead the hero to it. Workers look for such a place first.</summary>
    private bool IsUnsought(IAICollectorTarget target) => IsReady(target) && !(target is AIResourceSource source && IsUnderArrow(source));

    private bool IsReady(IAICollectorTarget target) => target.IsReady(_resourceType, _collector) && !(target is AIResourceSource source && IsLeftToHero(source));

    /// <summary>Whether a worker leaves this tree, rock or crop to the hero: he needs its goods, and stands near it or is led to it by the arrow.</summary>
    private bool IsLeftToHero(AIResourceSource source) => Location.Instance?.PlayerCharacter is { } hero
        && (Vector3.Distance(hero.Transform.Position, source.Transform.Position) < Courtesy || IsUnderArrow(source))
        && (Needs.Of(_resourceType).IsAskedFor || Needs.Of(_resourceType).IsUseful);

    private bool IsUnderArrow(AIResourceSource source) => World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, source.Transform.Position) < Beside;

    /// <summary>Lets a worker who has hardly moved for a while think again: his way may be blocked.</summary>
    private IEnumerator<Wait> BehaviourWatchdogRoutine()
    {
        while (true)
        {
            var place = Transform.Position;
            yield return Wait.Seconds(Patience);
            if (Vector3.Distance(Transform.Position, place) < Creep)
                RestartBehaviourRoutine();
        }
    }
}

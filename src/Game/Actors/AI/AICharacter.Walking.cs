using System.Numerics;

namespace Tidemark.Game;

public abstract partial class AICharacter<TEntity, TType>
{
    public const float SampleSize = 10;             // metres around a point in which a walkable place is looked for
    private const float ArrivalDistance = 1;
    private const float Patience = 2;               // seconds without a step after which FollowPath gives up

    private int _walks;

    public bool IsOnNavMesh => NavMeshAgent.IsOnMesh;
    public bool PathPending => NavMeshAgent.IsPathPending;
    public bool PathComplete => NavMeshAgent.PathStatus == PathStatus.Complete;
    public bool DestinationAchieved => NavMeshAgent.RemainingDistance < NavMeshAgent.Radius && IsNear(LastDestination);
    public bool IsTargetArrived => PathComplete && DestinationAchieved;
    public Vector3 CurrentDestination => NavMeshAgent.Destination;

    /// <summary>Whether <see cref="FollowPath"/> or a <c>MoveTo</c> is under way.</summary>
    protected bool IsMoving => _walks > 0;

    protected Vector3 LastDestination { get; private set; }

    public void SetSpeed(float value) => NavMeshAgent.Speed = value;
    public void ResetPath() => NavMeshAgent.ResetPath();

    /// <summary>Sends the character to the walkable place nearest to a point. False when there is none around.</summary>
    public bool SetDestination(Vector3 position)
    {
        var agent = NavMeshAgent;
        if (!agent.TrySample(position, SampleSize, out var point))
            return false;
        // A character that was pushed aside after it had arrived has to walk again.
        var isKnown = point == LastDestination && point == agent.Destination && PathComplete && (agent.RemainingDistance > 0 || IsNear(point));
        if (isKnown)
            return true;
        LastDestination = point;
        agent.SetDestination(point);
        return true;
    }

    public void SetDestination(IAITarget target)
    {
        LastDestination = target.GetTargetPoint(Transform);
        NavMeshAgent.SetDestination(LastDestination);
    }

    /// <summary>Walks somewhere, and waits as long as the way there is blocked.</summary>
    /// <param name="callback">Called at the end, with false if there was no walkable place near the position.</param>
    public virtual IEnumerator<Wait> MoveTo(Vector3 position, Action<bool>? callback = null)
    {
        bool result;
        _walks++;
        try
        {
            result = SetDestination(position);
            yield return Wait.Frame;
            while (result && (PathPending || !IsTargetArrived))
                yield return Wait.Frame;
        }
        finally
        {
            _walks--;
        }
        callback?.Invoke(result);
    }

    public IEnumerator<Wait> MoveTo(IAITarget target, Action<bool>? callback = null) => MoveTo(target.GetTargetPoint(Transform), callback);

    public void LookAt(Component target)
    {
        if (Vectors.TryLook((target.Transform.Position - Transform.Position) with { Y = 0 }, Transform.Up, out var rotation))
            Transform.Rotation = rotation;
    }

    /// <summary>Walks to a place, or as near to it as the way leads.</summary>
    protected IEnumerator<Wait> MoveTowards(Vector3 position)
    {
        if (SetDestination(position))
            yield return Wait.For(FollowPath());
    }

    /// <summary>Waits until the character has arrived, or does not get any further.</summary>
    protected IEnumerator<Wait> FollowPath()
    {
        _walks++;
        try
        {
            yield return Wait.Frame;
            for (var rest = 0f; rest < Patience && NavMeshAgent.RemainingDistance >= NavMeshAgent.Radius;)
            {
                rest = PathPending || NavMeshAgent.Velocity != Vector3.Zero ? 0 : rest + World.Clock.DeltaTime;
                yield return Wait.Frame;
            }
        }
        finally
        {
            _walks--;
        }
    }

    private bool IsNear(Vector3 point) => Vector3.DistanceSquared(Transform.Position, point) < ArrivalDistance * ArrivalDistance;
}

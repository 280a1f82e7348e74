using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sends the hero through a gate when he walks into it or waits at it.</summary>
public sealed class LevelReloadTrigger : BehaviourTrigger<PlayerCharacter>, ICarrier
{
    private const float LeastHeading = 0.45f;               // how straight the hero must walk into the gate: 1 is straight in, 0 is along its front
    private const float LeastRoundHeading = 0.85f;          // how straight the hero must walk towards the middle of a round gate: 1 is straight
    private const float Shoulder = 0.3f;                    // metres by which the hero may miss the opening and still enter the gate

    [Authored] private BaseGate? _caveGate;                  // if null, found among the parents
    [Authored] private Transform _returnPose = null!;       // where the hero stands when he comes back
    [Authored] private bool _isSolid;                       // the hero cannot walk into it, such as the side of a ship
    [Authored] private bool _isRound;                       // the hero can come from any side

    private string? _destination;                           // looked up when the hero steps into the gate

    public event Action? Entered;

    /// <summary>Turns true when the hero enters the gate, so that he does not enter it twice, and false again if the player decides to stay.</summary>
    public bool WasEntered { get; private set; }

    public string? Destination => Targets.Count == 0 ? null : _destination;

    /// <summary>Whether the arrow leads the hero to this gate.</summary>
    public bool IsGoal => Gate is { } gate && (Visit.IsGoal(gate.Transform) || gate.Trigger is { } way && Visit.IsGoal(way.Transform));

    private BaseGate? Gate => _caveGate ??= GetComponentInParent<BaseGate>();

    public void SetEntered() => SetEntered(true);
    public void SetEntered(bool value) => WasEntered = value;

    public bool IsSolid => _isSolid;

    public bool CanOpen(ResourceCollector visitor) => !WasEntered && Targets.Count > 0;

    public bool IsEnteredBy(ResourceCollector visitor, Vector3 way)
    {
        if (Destination is not null)
            return false;
        var toMiddle = ((_isRound ? Gate!.Transform : Transform).Position - visitor.Transform.Position) with { Y = 0 };
        if (_isRound)
            return Vector3.Dot(way, Vectors.Direction(toMiddle)) >= LeastRoundHeading;
        if (_isSolid)
            return visitor.StandingOnPlace && Vector3.Dot(way, toMiddle) > 0;
        var (heading, depth) = (Vector3.Dot(way, -Transform.Forward), Vector3.Dot(toMiddle, -Transform.Forward));
        // A hero who only runs past touches the gate, too, but his way misses its opening.
        return heading >= LeastHeading && Visit.GetWay(visitor, GetComponent<Collider>()!, MathF.Max(depth, 0) / heading * way).Length() < Shoulder;
    }

    public void OnMeant(ResourceCollector visitor)
    {
        // Raised before the level changes, as the change also saves what the listeners note.
        Entered?.Invoke();
        Gate?.EnterToGate(Targets[0], _returnPose.Position, SetEntered);
    }

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        _destination = Gate?.Destination;
        Visit.Current.Enter(this, target.ResourceCollector);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        Visit.Current.Leave(this);
        Gate?.LeaveGate(target);
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Sends the hero through a gate, once, but not if he only runs past it. A way to another island takes him at once only if the arrow leads
/// there. Else he may have come to look, so the player reads where the way goes, and can walk on.
/// </summary>
public sealed class LevelReloadTrigger : BehaviourTrigger<PlayerCharacter>, ICarrier
{
    private const float LeastHeading = 0.35f;               // cosine of the widest angle at which the hero means to go in
    private const float LeastRoundHeading = 0.85f;          // the cosine for a round gate: at a wider angle the hero would run against it
    private const float StayTime = 3;                       // seconds
    private const float Away = 5;                           // metres at which the hero has left the place where he arrived

    [Authored] private BaseGate? _caveGate;                  // the one above unless content names another
    [Authored] private Transform _returnPose = null!;       // where the hero stands when he comes back
    [Authored] private bool _standsFree;                    // the hero can come from any side, and goes in when he touches it

    [Authored] private bool _isRound;                       // the hero can come from any side, but has to head for its middle

    private PlayerCharacter? _passerBy;
    private bool _cameBlindly;
    private PlayerCharacter? _undecided;                    // the hero, when the gate has asked the player and he has stayed
    private bool _hasStopped;                               // the hero has stopped since then
    private PlayerCharacter? _visitor;                      // the hero, while the player reads where the way goes
    private bool _wasAway;                                  // the hero has come here, and did not only begin beside the gate

    public event Action? Entered;

    /// <summary>Whether the gate has let the hero through.</summary>
    public bool WasEntered { get; private set; }

    public string? Destination { get; private set; }
    public float Stay { get; private set; }

    /// <summary>Whether a screen is open: one chart has to be rolled up before there can be another.</summary>
    private static bool IsCovered => Eye.IsOn(Attention.Screen);

    /// <summary>Whether the arrow hangs over the gate, or over the usual way into it.</summary>
    private bool IsGoal => Gate is { } gate && (Doorstep.LeadsTo(gate) || gate.Trigger is { } way && Doorstep.LeadsTo(way));

    private BaseGate? Gate => _caveGate ??= GetComponentInParent<BaseGate>();

    public void SetEntered() => SetEntered(true);
    public void SetEntered(bool value) => WasEntered = value;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        // The hero has stepped out and in again while the gate still asked the player.
        if (WasEntered)
        {
            (_undecided, _hasStopped) = (target, false);
            return;
        }
        // If the player keeps the stick pulled while the level changes, the hero would be back at once.
        _cameBlindly = target.RunsBlindly;
        if (IsCovered)
            (_undecided, _hasStopped) = (target, true);
        else if (_cameBlindly || IsPassing(target))
            _passerBy = target;
        else
            Come(target);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        Forget();
        Gate?.LeaveGate(target);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Forget();
    }

    protected override void OnUpdate()
    {
        _wasAway |= Location.Instance?.PlayerCharacter is { } hero && Vector3.Distance(hero.Transform.Position, Transform.Position) > Away;
        if (IsCovered)
            return;
        if (_visitor.IsAlive())
            LetStay(_visitor);
        if (_passerBy is { } target && (_cameBlindly ? !target.RunsBlindly && IsHeadingIn(target) : !IsPassing(target)))
            Come(target);
        if (!WasEntered && _undecided.IsAlive())
            AskAgain(_undecided);
    }

    /// <summary>If the player has closed the chart and walks on into the gate, he wants to see it again.</summary>
    private void AskAgain(PlayerCharacter target)
    {
        if (target.SpeedFactor == 0)
            _hasStopped = true;
        else if (_hasStopped && IsHeadingIn(target))
            Come(target);
    }

    private void Come(PlayerCharacter target)
    {
        Forget();
        var isGoal = IsGoal;
        if (Gate?.Destination is not { } destination || _wasAway && isGoal)
        {
            Enter(target);
            return;
        }
        Destination = destination;
        if (_wasAway || isGoal)
            _visitor = target;
        // The hero may have stumbled in with his first step here, and gets twice the time, unless he takes another.
        else
            (_visitor, Stay, _undecided, _hasStopped, _wasAway) = (target, -1, target, false, true);
    }

    private void LetStay(PlayerCharacter target)
    {
        Stay = IsPassing(target) ? MathF.Min(Stay, 0) : Stay + World.Clock.DeltaTime / StayTime;
        if (Stay >= 1)
            Enter(target);
    }

    private void Forget()
    {
        (_passerBy, _undecided, _visitor) = (null, null, null);
        (Destination, Stay) = (null, 0);
    }

    private void Enter(PlayerCharacter target)
    {
        Forget();
        (_undecided, _hasStopped) = (target, false);
        // Before the level changes, since that saves the game.
        Entered?.Invoke();
        Gate?.EnterToGate(target, _returnPose.Position, SetEntered);
    }

    private bool IsPassing(PlayerCharacter target) => !_standsFree && target.SpeedFactor > 0 && !IsHeadingIn(target);

    /// <summary>Whether the player steers into the gate, which lies behind this object. Where the hero looks does not count: a corner may turn him.</summary>
    private bool IsHeadingIn(PlayerCharacter target)
    {
        var way = Vectors.Direction(target.MoveDirection);
        return _isRound && Gate is { } gate
            ? Vector3.Dot(way, Vectors.Direction(gate.Transform.Position - target.Transform.Position)) >= LeastRoundHeading
            : Vector3.Dot(way, -Transform.Forward) >= LeastHeading;
    }
}

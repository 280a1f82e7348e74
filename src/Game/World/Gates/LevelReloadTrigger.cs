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
    private const float Away = 5;                           // metres at which the hero has left the place where he arrived

    [Authored] private BaseGate? _caveGate;                  // the one above unless content names another
    [Authored] private Transform _returnPose = null!;       // where the hero stands when he comes back
    [Authored] private bool _standsFree;                    // the hero can come from any side, and goes in when he touches it

    [Authored] private bool _isRound;                       // the hero can come from any side, but has to head for its middle

    private Sign _awaited;
    private bool _wasAway;                                  // the hero has come here, and did not only begin beside the gate

    /// <summary>What shows next that the hero wants to go in.</summary>
    private enum Sign
    {
        /// <summary>Nothing more: the player reads where the way goes, and the hero goes in if he stays.</summary>
        None,

        /// <summary>A stop, or a step into the gate. Until then the hero may only run past.</summary>
        StopOrHeadIn,

        /// <summary>A step into the gate. The hero has come with the stick pulled since the last level, or under an open page.</summary>
        HeadIn,

        /// <summary>A stop first, and then a step into the gate. The player has just closed the chart, and may still hold the key.</summary>
        StopAndHeadIn,
    }

    public event Action? Entered;

    /// <summary>Whether the gate has let the hero through.</summary>
    public bool WasEntered { get; private set; }

    public string? Destination { get; private set; }
    public float Stay { get; private set; }

    /// <summary>Whether a screen is open: one chart has to be rolled up before there can be another.</summary>
    private static bool IsCovered => Eye.IsOn(Attention.Screen);

    /// <summary>Whether the arrow hangs over the gate, or over the usual way into it.</summary>
    private bool IsGoal => Gate is { } gate && (Visit.IsGoal(gate.Transform) || gate.Trigger is { } way && Visit.IsGoal(way.Transform));

    private BaseGate? Gate => _caveGate ??= GetComponentInParent<BaseGate>();

    public void SetEntered() => SetEntered(true);
    public void SetEntered(bool value) => WasEntered = value;

    // If the player keeps the stick pulled while the level changes, the hero would be back at once.
    protected override void OnBeginInteraction(PlayerCharacter target) =>
        _awaited = WasEntered ? Sign.StopAndHeadIn : target.RunsBlindly || IsCovered ? Sign.HeadIn : Sign.StopOrHeadIn;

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
        if (IsCovered || WasEntered || Targets is not [var target, ..])
            return;
        if (Destination is not null)
            Stay = IsPassing(target) ? MathF.Min(Stay, 0) : Stay + World.Clock.DeltaTime / Intent.Staying;
        if (Stay >= 1)
            Enter(target);
        else if (_awaited == Sign.StopAndHeadIn && target.SpeedFactor == 0)
            _awaited = Sign.HeadIn;
        else if (_awaited == Sign.StopOrHeadIn && !IsPassing(target) || _awaited == Sign.HeadIn && !target.RunsBlindly && IsHeadingIn(target))
            Come(target);
    }

    private void Come(PlayerCharacter target)
    {
        var isGoal = IsGoal;
        if (Gate?.Destination is not { } destination || _wasAway && isGoal)
        {
            Enter(target);
            return;
        }
        Destination = destination;
        // The hero may have stumbled in with his first step here, and gets twice the time, unless he takes another.
        (Stay, _awaited) = _wasAway || isGoal ? (0, Sign.None) : (-1, Sign.StopAndHeadIn);
        _wasAway = true;
    }

    private void Forget() => (Destination, Stay) = (null, 0);

    private void Enter(PlayerCharacter target)
    {
        Forget();
        _awaited = Sign.StopAndHeadIn;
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

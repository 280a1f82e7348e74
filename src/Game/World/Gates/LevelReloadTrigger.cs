using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sends the hero through a gate, once. Who only runs past it is let go.</summary>
public sealed class LevelReloadTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float LeastHeading = 0.35f;               // cosine of the widest angle at which he means to go in

    private const float LeastRoundHeading = 0.85f;          // he would run against it

    [Authored] private BaseGate? _caveGate;                  // the one above unless content names another
    [Authored] private Transform _returnPose = null!;       // where he stands when he comes back
    [Authored] private bool _standsFree;                    // he can come from any side, and whoever touches it goes in

    [Authored] private bool _isRound;                       // he can come from any side, but has to head for its middle

    private PlayerCharacter? _passerBy;
    private bool _cameBlindly;
    private PlayerCharacter? _undecided;                    // the gate has asked him, and he has stayed
    private bool _hasStopped;                               // since then

    public event Action? Entered;

    /// <summary>The gate has let him through.</summary>
    public bool WasEntered { get; private set; }

    /// <summary>One chart has to be rolled up before there can be another.</summary>
    private static bool IsCovered => !UIScreenLayout.IsClear;

    private BaseGate? Gate => _caveGate ??= GetComponentInParent<BaseGate>();

    public void SetEntered() => SetEntered(true);
    public void SetEntered(bool value) => WasEntered = value;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        // He has stepped out and in again while the gate still asked him.
        if (WasEntered)
        {
            (_undecided, _hasStopped) = (target, false);
            return;
        }
        // Who keeps the stick pulled while the level changes would be back at once.
        _cameBlindly = target.RunsBlindly;
        if (IsCovered)
            (_undecided, _hasStopped) = (target, true);
        else if (_cameBlindly || IsPassing(target))
            _passerBy = target;
        else
            Enter(target);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        (_passerBy, _undecided) = (null, null);
        Gate?.LeaveGate(target);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        (_passerBy, _undecided) = (null, null);
    }

    protected override void OnUpdate()
    {
        if (IsCovered)
            return;
        if (_passerBy is { } target && (_cameBlindly ? !target.RunsBlindly && IsHeadingIn(target) : !IsPassing(target)))
            Enter(target);
        if (!WasEntered && _undecided.IsAlive())
            AskAgain(_undecided);
    }

    /// <summary>Who has closed the chart and walks on wants to see it again.</summary>
    private void AskAgain(PlayerCharacter target)
    {
        if (target.SpeedFactor == 0)
            _hasStopped = true;
        else if (_hasStopped && IsHeadingIn(target))
            Enter(target);
    }

    private void Enter(PlayerCharacter target)
    {
        (_passerBy, _undecided, _hasStopped) = (null, target, false);
        // Before the level changes, since that saves the game.
        Entered?.Invoke();
        Gate?.EnterToGate(target, _returnPose.Position, SetEntered);
    }

    private bool IsPassing(PlayerCharacter target) => !_standsFree && target.SpeedFactor > 0 && !IsHeadingIn(target);

    /// <summary>Inside lies behind it. What counts is where the player wants to go: the way around a corner may turn the hero to the gate.</summary>
    private bool IsHeadingIn(PlayerCharacter target)
    {
        var way = Vectors.Direction(target.MoveDirection);
        return _isRound && Gate is { } gate
            ? Vector3.Dot(way, Vectors.Direction(gate.Transform.Position - target.Transform.Position)) >= LeastRoundHeading
            : Vector3.Dot(way, -Transform.Forward) >= LeastHeading;
    }
}

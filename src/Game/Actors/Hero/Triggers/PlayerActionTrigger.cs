using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tells once that the hero was here.</summary>
public sealed class PlayerActionTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float Straight = 0.8f;                    // cosine of the widest angle at which he means to go on

    [Authored] private float _stayTime;                     // seconds that he must stand here or go on towards -z; who turns off is let go

    private float _time;                                    // seconds
    private bool _triggered;

    public event Action<PlayerCharacter>? Triggered;

    /// <summary>Does as if he had come. Only the first time counts.</summary>
    public void Trigger(PlayerCharacter player)
    {
        if (_triggered)
            return;
        _triggered = true;
        Triggered?.Invoke(player);
    }

    /// <summary>Counts his next visit as the first again.</summary>
    public void Reset() => _triggered = false;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        _time = 0;
        if (_stayTime <= 0)
            Trigger(target);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        // Who rides is through before his time is up.
        if (_stayTime > 0 && target is { IsActiveAndEnabled: true, SpeedFactor: > 0 } && !IsTurningOff(target))
            Trigger(target);
    }

    protected override void OnUpdate()
    {
        if (_stayTime <= 0 || Targets is not [var player, ..])
            return;
        _time = IsTurningOff(player) ? 0 : _time + World.Clock.DeltaTime;
        if (_time >= _stayTime)
            Trigger(player);
    }

    private bool IsTurningOff(PlayerCharacter player) => player.SpeedFactor > 0 && Vector3.Dot(player.Transform.Forward, -Transform.Forward) < Straight;
}

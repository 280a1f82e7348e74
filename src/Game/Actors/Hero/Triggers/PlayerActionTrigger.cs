using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tells once that the hero was here.</summary>
public sealed class PlayerActionTrigger : BehaviourTrigger<PlayerCharacter>
{
    private const float Straight = 0.8f;                    // cosine of the widest angle at which the hero means to go on

    [Authored] private float _stayTime;                     // seconds that the hero must stand here or go on towards -z; if he turns off, he is let go

    private float _time;                                    // seconds
    private bool _triggered;

    public event Action<PlayerCharacter>? Triggered;

    /// <summary>Does as if the hero had come. Only the first time counts.</summary>
    public void Trigger(PlayerCharacter player)
    {
        if (_triggered)
            return;
        _triggered = true;
        Triggered?.Invoke(player);
    }

    /// <summary>Counts the hero's next visit as the first again.</summary>
    public void Reset() => _triggered = false;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        _time = 0;
        if (_stayTime <= 0)
            Trigger(target);
    }

    protected override void OnEndInteraction(PlayerCharacter target)
    {
        // A hero who rides is through before the time is up. It counts if he has gone straight on.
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

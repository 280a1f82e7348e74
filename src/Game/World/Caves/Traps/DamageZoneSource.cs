namespace Tidemark.Game;

/// <summary>A trap that hurts without a pause while it is on, such as a flame.</summary>
public sealed class DamageZoneSource : DungeonTrapIntervalSource
{
    [Authored(IsMain = true)] private DamageZone _damageZone = null!;

    public override void Activate(bool value) => _damageZone.Activate(value);
}

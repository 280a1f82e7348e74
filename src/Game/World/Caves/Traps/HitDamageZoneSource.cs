namespace Tidemark.Game;

/// <summary>A trap that hurts with single blows, such as spikes.</summary>
public class HitDamageZoneSource : DungeonTrapIntervalSource
{
    [Authored(IsMain = true)] private HitDamageZone _damageZone = null!;

    public override void Activate(bool value) => _damageZone.Activate(value);
}

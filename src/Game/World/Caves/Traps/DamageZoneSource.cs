namespace Tidemark.Game;

/// <summary>A trap that, while it is on, hurts everybody inside its area all the time.</summary>
public sealed class DamageZoneSource : DungeonTrapIntervalSource
{
    [Authored(IsMain = true)] private DamageZone _damageZone = null!;

    public override void Activate(bool value) => _damageZone.Activate(value);
}

namespace Tidemark.Game;

/// <summary>An area that burns while it is on.</summary>
public sealed class DamageZoneSource : DungeonTrapIntervalSource
{
    [Authored(IsMain = true)] private DamageZone _damageZone = null!;

    public override void Activate(bool value) => _damageZone.Activate(value);
}

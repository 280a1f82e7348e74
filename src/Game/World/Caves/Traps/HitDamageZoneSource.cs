namespace Tidemark.Game;

/// <summary>An area that hits everybody who is in it when it is switched on, and whoever enters before it is switched off.</summary>
public class HitDamageZoneSource : DungeonTrapIntervalSource
{
    [Authored(IsMain = true)] private HitDamageZone _damageZone = null!;

    public override void Activate(bool value) => _damageZone.Activate(value);
}

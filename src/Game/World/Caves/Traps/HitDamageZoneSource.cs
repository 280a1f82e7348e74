namespace Tidemark.Game;

/// <summary>Hits everybody who is there when it comes on, and who comes into it until it goes off.</summary>
public class HitDamageZoneSource : DungeonTrapIntervalSource
{
    [Authored(IsMain = true)] private HitDamageZone _damageZone = null!;

    public override void Activate(bool value) => _damageZone.Activate(value);
}

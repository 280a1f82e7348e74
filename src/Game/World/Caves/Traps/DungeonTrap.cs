namespace Tidemark.Game;

/// <summary>Sets the damage of a trap, which grows with the level of the foes.</summary>
public sealed class DungeonTrap : Component
{
    [Authored(IsMain = true)] private DungeonTrapType _type;

    public DungeonTrapDescriptor? Descriptor => field ??= GameSettings.Instance.GetDangeonTrapDescriptor(_type);

    protected override void OnEnabled()
    {
        if (Descriptor is not { } descriptor)
            return;
        foreach (var zone in GetComponentsInChildren<BaseDamageZone>(includeInactive: true))
            zone.Damage = descriptor.GetDamage();
    }
}

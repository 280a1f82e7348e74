namespace Tidemark.Game;

/// <summary>How the hero fights with a weapon.</summary>
public sealed class WeaponDescriptor
{
    /// <summary>The item that is this weapon.</summary>
    [field: Authored(Names = typeof(ItemNames))] public string Id { get; private set; } = "";

    [field: Authored] public float AttackRadius { get; private set; } = 1.5f;

    /// <summary>Seconds from one blow to the next; for a bow from a shot until the hero aims again.</summary>
    [field: Authored] public float AttackPeriod { get; private set; } = 1;

    [field: Authored] public BulletType BulletType { get; private set; } = BulletType.None;
}

namespace Tidemark.Game;

/// <summary>A kind of grenade.</summary>
public sealed class GrenadeDescriptor
{
    [field: Authored] public GrenadeType Type { get; private set; }
    [field: Authored] public float Radius { get; private set; } = 1;

    /// <summary>Seconds from the landing of the grenade to its explosion.</summary>
    [field: Authored] public float ExplosionTime { get; private set; } = 1;
}

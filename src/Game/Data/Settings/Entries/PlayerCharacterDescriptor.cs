namespace Tidemark.Game;

/// <summary>What the hero is like without equipment.</summary>
public sealed class PlayerCharacterDescriptor
{
    /// <summary>The factor of a critical hit.</summary>
    [field: Authored] public float CriticalValue { get; private set; } = 3;

    [field: Authored] public float CriticalChance { get; private set; } = 0.1f;

    /// <summary>Seconds between two blows at a tree or rock.</summary>
    [field: Authored] public float ResourceCollectInterval { get; private set; } = 0.6f;

    [field: Authored] public float PlayerSpeed { get; set; } = 5;

    /// <summary>Whether the hero may walk instead of run.</summary>
    public bool AllowWalking { get; set; }

    /// <summary>The hero while he carries an animal: slower, and with all other values at their defaults.</summary>
    public PlayerCharacterDescriptor GetReducedValues(int percent) => new() { PlayerSpeed = PlayerSpeed - PlayerSpeed / 100 * percent };
}

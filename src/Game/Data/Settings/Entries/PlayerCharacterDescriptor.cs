namespace Tidemark.Game;

/// <summary>What the hero is like without equipment.</summary>
public sealed class PlayerCharacterDescriptor
{
    /// <summary>A critical hit does this many times the usual damage.</summary>
    [field: Authored] public float CriticalValue { get; private set; } = 3;

    [field: Authored] public float CriticalChance { get; private set; } = 0.1f;

    /// <summary>Seconds between two blows at a tree or rock.</summary>
    [field: Authored] public float ResourceCollectInterval { get; private set; } = 0.6f;

    [field: Authored] public float PlayerSpeed { get; set; } = 5;

    /// <summary>Whether the hero walks slowly if the stick is tilted only a little. Otherwise he always runs.</summary>
    public bool AllowWalking { get; set; }

    /// <summary>The hero's values while he carries an animal: he is slower, and all other values are the defaults.</summary>
    public PlayerCharacterDescriptor GetReducedValues(int percent) => new() { PlayerSpeed = PlayerSpeed - PlayerSpeed / 100 * percent };
}

namespace Tidemark.Engine;

/// <summary>The air that far things fade into.</summary>
public sealed class Haze
{
    [field: Authored] public Color Color { get; init; } = Color.White;

    /// <summary>Metres from the camera at which the haze begins.</summary>
    [field: Authored] public float Start { get; init; } = 38;

    /// <summary>Metres from the camera at which the haze is thickest.</summary>
    [field: Authored] public float End { get; init; } = 95;

    /// <summary>How much of a thing the haze hides at most, from 0 to 1.</summary>
    [field: Authored] public float Most { get; init; }
}

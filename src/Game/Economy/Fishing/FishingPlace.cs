namespace Tidemark.Game;

/// <summary>Water in which fish bite.</summary>
public sealed class FishingPlace : Component
{
    [Authored] private bool _enableOnAwake;

    /// <summary>It is the one that is open from the start.</summary>
    public bool EnableOnAwake => _enableOnAwake;
}

namespace Tidemark.Game;

/// <summary>The hero.</summary>
public sealed class PlayerCharacter : Component
{
    [Authored] private Transform? _messageAnchor;

    /// <summary>Where popups over his head stand.</summary>
    public Transform MessageAnchor => _messageAnchor ?? Transform;
}

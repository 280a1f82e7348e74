namespace Tidemark.Game;

/// <summary>A place, as before a building's door, at which a screen opens to the hero who stops there.</summary>
public interface IScreenTrigger
{
    Transform Transform { get; }

    /// <summary>Whether the hero stands there for something else, so that the player would wait for the screen in vain.</summary>
    bool IsHoldingBack { get; }

    /// <summary>Opens the screen at once to the hero who stands there.</summary>
    void Enter();
}

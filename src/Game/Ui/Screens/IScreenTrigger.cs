namespace Tidemark.Game;

/// <summary>A place, as before a building's door, at which a screen opens to the hero who stops there.</summary>
public interface IScreenTrigger
{
    Transform Transform { get; }

    /// <summary>Whether somebody stands there for something else, and would wait for it in vain.</summary>
    bool IsHoldingBack { get; }

    /// <summary>Opens it at once to the hero who stands there.</summary>
    void Enter();
}

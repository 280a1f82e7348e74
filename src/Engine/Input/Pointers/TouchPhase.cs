namespace Tidemark.Engine;

/// <summary>The stages of a touch, from the moment when a finger goes down.</summary>
public enum TouchPhase
{
    None = 0,
    Began = 1,
    Moved = 2,
    Ended = 3,
    Canceled = 4,
    Stationary = 5,
}

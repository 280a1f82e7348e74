namespace Tidemark.Game;

/// <summary>A place, such as the ground before a door, at which a screen opens to the hero who stops there.</summary>
public interface IScreenTrigger : IPlace
{
    /// <summary>Opens the screen at once to the hero who stands there.</summary>
    void Enter();
}

namespace Tidemark.Game;

/// <summary>A place where a screen opens when the hero stops, for example the ground before a door.</summary>
public interface IScreenTrigger : IPlace
{
    /// <summary>Opens the screen at once, if the hero stands at the place.</summary>
    void Enter();
}

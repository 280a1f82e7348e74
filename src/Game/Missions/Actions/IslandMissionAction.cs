namespace Tidemark.Game;

/// <summary>What happens when a mission begins, when the player touches its card, or when he has got its reward.</summary>
public abstract class IslandMissionAction : Component
{
    /// <param name="focusCallback">Called when the camera shows the place, or once it is clear that it stays with the hero.</param>
    /// <param name="finishCallback">Called when the action is over; never if there is no place to show.</param>
    /// <param name="useDelay">False when the player has asked for the action himself.</param>
    public abstract void Execute(Action? focusCallback = null, Action? finishCallback = null, bool useDelay = false);
}

namespace Tidemark.Game;

/// <summary>What a mission does in the level, such as to show the player where to go.</summary>
public abstract class IslandMissionAction : Component
{
    /// <param name="focusCallback">Called when the camera has come to the place, or when it is clear that the camera stays with the hero.</param>
    /// <param name="finishCallback">Called when the action is over. It may never be called if there is no place to show.</param>
    /// <param name="useDelay">Whether the camera waits before it leaves the hero. False when the player has asked to see the place.</param>
    public abstract void Execute(Action? focusCallback = null, Action? finishCallback = null, bool useDelay = false);
}

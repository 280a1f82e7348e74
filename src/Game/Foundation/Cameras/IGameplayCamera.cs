namespace Tidemark.Game;

/// <summary>The camera that shows the level to the player.</summary>
public interface IGameplayCamera
{
    Camera Camera { get; }

    /// <summary>Shows another place for a while and comes back.</summary>
    /// <param name="starter">The flight ends when this component's object is switched off.</param>
    /// <param name="delayTime">Seconds before the camera leaves.</param>
    /// <param name="focusTime">Seconds that the camera stays there.</param>
    /// <param name="focused">Called when the camera has arrived, or does not leave at all.</param>
    /// <param name="finished">Called when the camera is back, or does not leave at all.</param>
    /// <param name="isWelcome">Decides after a delay whether the camera may leave.</param>
    /// <param name="isAsked">Whether the player has asked for the flight, so that he may end it by walking on.</param>
    void FocusTarget(Component starter, Transform target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, Func<bool>? isWelcome = null, bool isAsked = false)
    {
        focused?.Invoke();
        finished?.Invoke();
    }
}

namespace Tidemark.Game;

/// <summary>The camera that shows the level to the player.</summary>
public interface IGameplayCamera
{
    Camera Camera { get; }

    /// <summary>Shows another place for a while and comes back. A camera that cannot move stays where it is.</summary>
    /// <param name="starter">The component that wants the place shown. The flight ends when the component's object is switched off.</param>
    /// <param name="target">The place to show.</param>
    /// <param name="delayTime">Seconds before it leaves.</param>
    /// <param name="focusTime">Seconds that it stays.</param>
    /// <param name="focused">Called when the camera has arrived, or stays after all.</param>
    /// <param name="finished">Called when the camera is back, or stays after all.</param>
    /// <param name="isWelcome">Asked after the delay. If it returns false, the camera stays, and counts as back at once.</param>
    /// <param name="isAsked">Whether the player has asked for it, so that he may end it by walking on.</param>
    void FocusTarget(Component starter, Transform target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, Func<bool>? isWelcome = null, bool isAsked = false)
    {
        focused?.Invoke();
        finished?.Invoke();
    }
}

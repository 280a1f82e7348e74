namespace Tidemark.Game;

/// <summary>The camera that shows the level to the player.</summary>
public interface IGameplayCamera
{
    Camera Camera { get; }

    /// <summary>Shows another place for a while and comes back.</summary>
    /// <param name="starter">When this component's object is switched off, the flight ends without further callbacks.</param>
    /// <param name="delayTime">The camera leaves after at least so many seconds.</param>
    /// <param name="focusTime">The camera stays at the target for at most so many seconds.</param>
    /// <param name="focused">Called when the camera arrives or turns back early, or does not leave at all.</param>
    /// <param name="finished">Called when the camera is back, or does not leave at all.</param>
    /// <param name="isWelcome">Called after the delay, just before the camera would leave. If it returns false, the camera stays. Without a delay it is not called.</param>
    /// <param name="isAsked">Whether the player has asked for the flight. He can end such a flight early by walking, and also one with a delay.</param>
    void FocusTarget(Component starter, Transform target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, Func<bool>? isWelcome = null, bool isAsked = false)
    {
        focused?.Invoke();
        finished?.Invoke();
    }
}

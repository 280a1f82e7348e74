namespace Tidemark.Game;

/// <summary>Shows the level to the player.</summary>
public interface IGameplayCamera
{
    Camera Camera { get; }

    /// <summary>Shows another place for a while and comes back. A camera that cannot travel stays where it is.</summary>
    /// <param name="starter">Who wants it; it ends with him.</param>
    /// <param name="target">The place to show.</param>
    /// <param name="delayTime">Seconds before it leaves.</param>
    /// <param name="focusTime">Seconds that it stays.</param>
    /// <param name="focused">When it has arrived.</param>
    /// <param name="finished">When it is back.</param>
    /// <param name="isWelcome">Asked after the delay; where it says no, the camera stays, and counts as back at once.</param>
    /// <param name="isAsked">The player has asked for it himself, so he may end it by walking on.</param>
    void FocusTarget(Component starter, Transform target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, Func<bool>? isWelcome = null, bool isAsked = false)
    {
        focused?.Invoke();
        finished?.Invoke();
    }
}

namespace Tidemark.Game;

/// <summary>Shows how a pickup is taken when it does not simply fly to its taker, such as a chest that opens first.</summary>
public abstract class BaseResourceCollectAction : Component
{
    /// <param name="time">Seconds that a pickup usually takes to fly to its taker.</param>
    /// <param name="collected">To be called when the taker gets the pickup.</param>
    /// <param name="destroy">Takes the pickup away. To be called at the end.</param>
    public abstract IEnumerator<Wait> Collect(Transform target, float time, Action<Transform> collected, Action destroy);
}

namespace Tidemark.Game;

/// <summary>Shows how a pickup is taken when it does not simply fly to its taker, such as a chest that opens first.</summary>
public abstract class BaseResourceCollectAction : Component
{
    /// <param name="target">The taker: whoever gets what the pickup gives.</param>
    /// <param name="time">Seconds of the usual flight.</param>
    /// <param name="collected">To be called when the taker has what the pickup gives.</param>
    /// <param name="destroy">To be called at the end: takes the pickup away.</param>
    public abstract IEnumerator<Wait> Collect(Transform target, float time, Action<Transform> collected, Action destroy);
}

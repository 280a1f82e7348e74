namespace Tidemark.Game;

/// <summary>Another way for a pickup to be taken than flying to who takes it, such as a chest that opens first.</summary>
public abstract class BaseResourceCollectAction : Component
{
    /// <param name="target">Who takes it.</param>
    /// <param name="time">Seconds of the usual flight.</param>
    /// <param name="collected">To be called when he has it.</param>
    /// <param name="destroy">To be called at the end: takes the pickup away.</param>
    public abstract IEnumerator<Wait> Collect(Transform target, float time, Action<Transform> collected, Action destroy);
}

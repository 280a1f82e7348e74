namespace Tidemark.Game;

/// <summary>Something other than goods, such as a blueprint, that flies from its giver to its taker.</summary>
public abstract class BaseResourceView<T> : TypedFactoryProduct<T>
{
    protected void Initialize(IResourceHolder from, IResourceHolder to) => StartRoutine(MoveRoutine(from, to));

    protected virtual IEnumerator<Wait> MoveRoutine(IResourceHolder from, IResourceHolder to)
    {
        // Content sets no place for blueprints and the like, so they start and land where money would.
        yield return Wait.For(ResourceFlight.Fly(Transform, from.GetPose(ResourceType.Money), to.GetPose(ResourceType.Money)));
        Destroy();
    }
}

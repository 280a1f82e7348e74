namespace Tidemark.Game;

/// <summary>Something other than goods, such as a blueprint, that flies from one holder to another.</summary>
public abstract class BaseResourceView<T> : TypedFactoryProduct<T>
{
    protected void Initialize(IResourceHolder from, IResourceHolder to) => StartRoutine(MoveRoutine(from, to));

    protected virtual IEnumerator<Wait> MoveRoutine(IResourceHolder from, IResourceHolder to)
    {
        // A holder has no place of its own for such things, so they start and land where money would.
        yield return Wait.For(ResourceFlight.Fly(Transform, from.GetPose(ResourceType.Money), to.GetPose(ResourceType.Money)));
        Destroy();
    }
}

namespace Tidemark.Game;

/// <summary>Something on its way from one holder to another that is no goods.</summary>
public abstract class BaseResourceView<T> : TypedFactoryProduct<T>
{
    protected void Initialize(IResourceHolder from, IResourceHolder to) => StartRoutine(MoveRoutine(from, to));

    protected virtual IEnumerator<Wait> MoveRoutine(IResourceHolder from, IResourceHolder to)
    {
        // Things that are no goods, such as blueprints, start and land where money would.
        yield return Wait.For(ResourceFlight.Fly(Transform, from.GetPose(ResourceType.Money), to.GetPose(ResourceType.Money)));
        Destroy();
    }
}

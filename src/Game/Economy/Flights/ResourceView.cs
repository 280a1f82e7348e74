namespace Tidemark.Game;

/// <summary>Shows goods that fly from a giver to a taker. It changes no storage: the caller does that.</summary>
public sealed class ResourceView : TypedFactoryProduct<ResourceType>
{
    /// <param name="callback">Called when the goods have arrived.</param>
    public static ResourceView Create(ResourceType type, IResourceHolder from, IResourceHolder to, Action<ResourceType>? callback = null)
    {
        var view = ResourceViewFactory.Instance.Create(type);
        if (Location.RemoveObjectStrokes)
            Helpers.RemoveRendererStrokes(view.GetComponentsInChildren<Renderer>(includeInactive: true));
        view.StartRoutine(view.MoveRoutine(from, to, callback));
        return view;
    }

    private IEnumerator<Wait> MoveRoutine(IResourceHolder from, IResourceHolder to, Action<ResourceType>? callback)
    {
        if (from is ResourceCollector { IsPlayer: true })
            FeedbacksLibrary.Instance?.PlayCollectResource(Type);
        yield return Wait.For(ResourceFlight.Fly(Transform, from.GetPose(Type), to.GetPose(Type)));
        callback?.Invoke(Type);
        Destroy();
    }
}

namespace Tidemark.Game;

/// <summary>Shows the see-through shape of a building where it will stand, at the longest until its site is paid for.</summary>
public sealed class ObjectSilhouette : Component
{
    private ILockedBuilding? _building;

    public static ObjectSilhouette Create(ILockedBuilding target)
    {
        var root = World.Current.CreateObject("Silhouette", target.Transform);
        new SilhouetteShape(StrokeMaterial.Find("TransparentSilhouette")).Copy(target.Object, root.Transform);
        return root.AddComponent<ObjectSilhouette>(silhouette => silhouette._building = target);
    }

    public void Destroy()
    {
        if (this.IsAlive())
            World.Destroy(SceneObject);
    }

    protected override void OnCreated()
    {
        if (_building is not null)
            _building.Full += Destroy;
    }

    protected override void OnDestroyed()
    {
        if (_building is not null)
            _building.Full -= Destroy;
    }
}

namespace Tidemark.Game;

/// <summary>Water with rare fish. For each fish that is caught, another one comes at once.</summary>
public sealed class SpecialFishingPlace : BehaviourTrigger<BaseFishingTarget>
{
    [Authored] private List<FishResourceSet> _fishCollection = [];
    [Authored] private SphereCollider? _collider;               // if null, found on this object

    private float Radius => (_collider ??= GetComponent<SphereCollider>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no sphere.")).Radius;

    /// <inheritdoc cref="FishingPlace.Has"/>
    public bool Has(ResourceType type) => _fishCollection.Exists(kind => FishResourceFactory.GetGoods(kind.Type) == type);

    protected override void OnStarted() => StartRoutine(Fill());

    protected override bool IsValid(BaseFishingTarget target) => target.Enabled;

    protected override void OnBeginInteraction(BaseFishingTarget target)
    {
        if (target.InteractionCounter++ == 0)
            target.BeginFishing();
    }

    protected override void OnEndInteraction(BaseFishingTarget target)
    {
        if (--target.InteractionCounter == 0)
            target.EndFishing();
    }

    private IEnumerator<Wait> Fill()
    {
        foreach (var kind in _fishCollection)
        {
            for (var i = 0; i < kind.Count; i++)
            {
                Add(kind.Type);
                yield return Wait.Frame;
            }
        }
    }

    private void Add(FishResourceType type) => FishingPlace.SpawnFish(type, Transform.Position, Radius).Resource.Collected += () =>
    {
        if (this.IsAlive())
            Add(type);
    };
}

namespace Tidemark.Game;

/// <summary>A place to dig. Outside all zones it is always there.</summary>
public sealed class ResourceHole : ZoneElement<ResourceHole>
{
    [Authored(IsMain = true)] private ResourceHoleEmitter _emitter = null!;

    public ResourceHoleEmitter HoleEmitter => _emitter;

    public override bool Active { get => _emitter.SceneObject.IsActive; set => _emitter.SceneObject.SetActive(value); }

    protected override void OnCreated()
    {
        if (Zone is null)
            Active = true;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _emitter.Collected += OnCollected;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _emitter.Collected -= OnCollected;
    }

    protected override void OnEnableAgain() => ResourceHoleManager.Instance?.UpdateElements(true);

    private void OnCollected(BaseResourceEmitter emitter)
    {
        if (Zone is { } zone)
            GameSaveData.Current.HoleUpdate.ClearActiveElement(zone.Id, Id);
    }
}

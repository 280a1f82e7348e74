namespace Tidemark.Game;

/// <summary>A tree that gives much and then is gone; another one grows elsewhere in the zone.</summary>
public sealed class BigTree : ZoneElement<BigTree>
{
    private const float LeavingTime = 1;            // seconds in which its splinters fly

    [Authored(IsMain = true)] private ResourceEmitter _emitter = null!;

    public override bool Active { get => _emitter.SceneObject.IsActive; set => _emitter.SceneObject.SetActive(value); }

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

    protected override void OnEnableAgain() => BigTreeManager.Instance?.UpdateElements(true);

    private void OnCollected(BaseResourceEmitter emitter)
    {
        if (Zone is not { } zone)
            return;
        GameSaveData.Current.BigTreeUpdate.ClearActiveElement(zone.Id, Id);
        this.Delayed(() => Active = false, LeavingTime);
    }
}

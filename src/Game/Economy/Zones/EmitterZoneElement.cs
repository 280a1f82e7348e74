namespace Tidemark.Game;

/// <summary>A place where a big tree or a hole to dig may appear.</summary>
public abstract class EmitterZoneElement<T, TEmitter> : ZoneElement<T> where T : EmitterZoneElement<T, TEmitter> where TEmitter : BaseResourceEmitter
{
    [Authored(IsMain = true)] private TEmitter _emitter = null!;

    public override bool Active { get => _emitter.SceneObject.IsActive; set => _emitter.SceneObject.SetActive(value); }

    protected TEmitter Emitter => _emitter;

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

    protected override void OnEnableAgain() => IslandDropManager<T>.Instance?.UpdateElements(true);

    /// <summary>Called when a blow has emptied the emitter.</summary>
    protected abstract void OnCollected(BaseResourceEmitter emitter);
}

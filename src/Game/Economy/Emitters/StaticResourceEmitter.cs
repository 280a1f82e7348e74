namespace Tidemark.Game;

/// <summary>Lays out a pickup. Some time after somebody has taken it, a new one appears.</summary>
public sealed class StaticResourceEmitter : Component
{
    private const string Placement = "static_resource_spawn";
    private const float DefaultReviveTime = 60;             // seconds

    [Authored(IsMain = true)] private ResourceType _resourceType;
    [Authored] private bool _isNeverWasted;                 // even a full backpack takes it

    private Resource? _resource;

    public event Action? EmmitedResourceCollected;

    public ResourceType ResourceType => _resourceType;
    public bool IsResourceReady => _resource is not null;

    private float ReviveTime => GameSettings.Instance.GetResourceEmitterSettings(_resourceType)?.ReviveTime ?? DefaultReviveTime;

    protected override void OnEnabled()
    {
        if (_resource is null)
            Lay();
    }

    protected override void OnDisabled()
    {
        if (!_resource.IsAlive())
            return;
        _resource.Collected -= OnCollected;
        _resource.Destroy();
        _resource = null;
    }

    private void Lay()
    {
        var behaviour = ResourceBehaviourType.Static | ResourceBehaviourType.DontDestroy | (_isNeverWasted ? ResourceBehaviourType.DontWaste : 0);
        _resource = Resource.Create(_resourceType, Transform.Position, 1, behaviour, Placement);
        _resource.Collected += OnCollected;
    }

    private void OnCollected()
    {
        _resource!.Collected -= OnCollected;
        _resource = null;
        EmmitedResourceCollected?.Invoke();
        if (IsActiveAndEnabled)
            this.Delayed(Lay, ReviveTime);
    }
}

using System.Numerics;

namespace Tidemark.Game;

/// <summary>A fish that swims: a pickup that has to be caught before it can be taken.</summary>
public sealed class FishResource : TypedFactoryProduct<FishResourceType>, ITriggerTarget
{
    private const ResourceBehaviourType Swimming = ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste | ResourceBehaviourType.AlternativeBehavior;

    [Authored] private Resource _resource = null!;
    [Authored] private FishResourceBehaviour _resourceBehaviour = null!;

    private FishLock? _fishLock;
    private GameplayData? _followed;

    public event Action<ITriggerTarget>? Disabled;

    /// <summary>The pickup that the fish becomes once it is caught.</summary>
    public Resource Resource => _resource;

    public ResourceType ResourceType => _resource.Type;

    /// <summary>The level of fishing that the player needs to catch the fish.</summary>
    public int Level { get; private set; } = 1;

    public FishResourceSet? CountSettings => field ??= GameSettings.Instance.GetFishCountSettings(Type);

    public static FishResource Create(FishResourceType type, Vector3 position, string placement)
    {
        var fish = FishResourceFactory.Instance.Create(type);
        fish.Initialize(position, placement);
        return fish;
    }

    public void BeginFishing(ResourceCollector collector) => _resourceBehaviour.BeginFishing(collector);
    public void EndFishing(ResourceCollector collector) => _resourceBehaviour.EndFishing(collector);

    /// <summary>Shows the level of fishing that the player needs.</summary>
    public void ShowInfo() => _fishLock ??= FishLock.Create(Level, Transform, ResourceType);

    public void HideInfo()
    {
        if (_fishLock.IsAlive())
            _fishLock.HideAndDestroy();
        _fishLock = null;
    }

    protected override void OnCreated() => _resource.ReturnedToFactory += _ => Destroy();

    protected override void OnEnabled()
    {
        if (CountSettings is not { UseSwimmingToolMuliplier: true })
            return;
        _followed = GameplayData.Instance;
        _followed?.SwimmingTool.Subscribe(OnSwimmingToolChanged);
    }

    protected override void OnDisabled()
    {
        if (_followed.IsAlive())
            _followed.SwimmingTool.Unsubscribe(OnSwimmingToolChanged);
        _followed = null;
        HideInfo();
        Disabled?.Invoke(this);
    }

    private void Initialize(Vector3 position, string placement)
    {
        Level = GameSettings.Instance.GetFishLevel(Type);
        _resource.Initialize(position, GetAmount(GameplayData.Instance?.SwimmingTool.Value ?? 1), Swimming, placement);
    }

    private int GetAmount(float swimmingTool) => (CountSettings?.Count ?? 1) * (CountSettings is { UseSwimmingToolMuliplier: true } ? Math.Max(1, (int)swimmingTool) : 1);

    private void OnSwimmingToolChanged(float value) => _resource.SetAmount(GetAmount(value));
}

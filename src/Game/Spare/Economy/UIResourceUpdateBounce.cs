namespace Tidemark.Game;

/// <summary>Lets a widget swell when the backpack changes.</summary>
public sealed class UIResourceUpdateBounce : Component
{
    private const float GrowTime = 0.3f;
    private const float HoldTime = 0.25f;           // seconds that the widget stays large, at least
    private const float GrownScale = 1.3f;

    [Authored(IsMain = true)] private List<ResourceType> _excludeTypes = [];

    private ResourceStorageContainer? _storage;
    private float _bounceRoutineTimer;
    private Routine? _bounceRoutine;

    protected override void OnEnabled()
    {
        _bounceRoutine = null;
        _storage = GameSaveData.Instance?.Backpack;
        _storage?.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDisabled()
    {
        _storage?.ResourceUpdated -= OnResourceUpdated;
        _storage = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (_excludeTypes.Contains(type))
            return;
        _bounceRoutineTimer = HoldTime;
        if (_bounceRoutine is not { IsRunning: true })
            _bounceRoutine = StartRoutine(BounceRoutine());
    }

    private IEnumerator<Wait> BounceRoutine()
    {
        yield return Transform.ScaleTo(GrownScale, GrowTime).SetEase(Ease.OutQuint).Ended;
        for (; _bounceRoutineTimer > 0; _bounceRoutineTimer -= World.Clock.UnscaledDeltaTime)
            yield return Wait.Frame;
        yield return Transform.ScaleTo(1, GrowTime).SetEase(Ease.InQuint).Ended;
    }
}

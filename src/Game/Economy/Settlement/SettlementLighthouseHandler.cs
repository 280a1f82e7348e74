namespace Tidemark.Game;

/// <summary>Sells a map on the lighthouse's pad, which then closes for a while.</summary>
public sealed class SettlementLighthouseHandler : Component
{
    private const string Placement = "settlement_lighthouse";

    [Authored] private ResourceType _resourceType = ResourceType.Map;
    [Authored] private Transform _spawnResourceTransform = null!;
    [Authored] private EndlessResourceReceiver _resourceReceiver = null!;
    [Authored] private CaveTimer? _timer;

    private float _rest;                            // seconds until the pad opens again

    protected override void OnEnabled()
    {
        _resourceReceiver.Full += OnFull;
        // The pad may still be closed since the last sale. Then the countdown to its opening goes on.
        if (_rest > 0)
            _timer?.Initialize(_rest, null);
        else
            _timer?.Show(false);
    }

    protected override void OnDisabled() => _resourceReceiver.Full -= OnFull;

    protected override void OnUpdate()
    {
        if (_rest <= 0)
            return;
        _rest -= _timer is null ? World.Clock.DeltaTime : World.Clock.UnscaledDeltaTime;
        if (_rest <= 0)
            Open();
    }

    private void OnFull()
    {
        _resourceReceiver.MarkPurchased();
        Resource.Create(_resourceType, _spawnResourceTransform.Position, 1, ResourceBehaviourType.Owed, Placement);
        _resourceReceiver.ResetState();
        _resourceReceiver.SceneObject.SetActive(false);
        _rest = GameSettings.Instance.MapPurchaseTimeout;
        if (_rest > 0)
            _timer?.Initialize(_rest, null);
        else
            Open();
    }

    private void Open()
    {
        _timer?.Show(false);
        _resourceReceiver.SceneObject.SetActive(true);
    }
}

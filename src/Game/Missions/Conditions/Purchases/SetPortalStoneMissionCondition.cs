namespace Tidemark.Game;

/// <summary>Asks the player to put a stone into its socket of the old portal.</summary>
public sealed class SetPortalStoneMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private ResourceType _resourceType;

    private LimitedResourceReceiverBase? _socket;
    private ResourceStorageContainer? _content;

    public ResourceType ResourceType => _resourceType;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => _socket?.CameraTarget ?? defaultTarget;

    public override bool AsksFor(ResourceType type) => type == _resourceType;

    protected override void OnInitialize()
    {
        _socket = PurchaseMissionCondition.FindSite(Link);
        if (_socket is null)
            return;
        _content = Save.GetStorage(_socket.Id);
        UpdateCurrentValue();
        _content.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDeInitialize()
    {
        _content?.ResourceUpdated -= OnResourceUpdated;
        (_socket, _content) = (null, null);
    }

    private void UpdateCurrentValue() => CurrentValue = _content!.GetResource(_resourceType) > 0 ? 1 : 0;

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == _resourceType && amount > 0)
            CurrentValue = 1;
    }
}

namespace Tidemark.Game;

/// <summary>Everything of an island that missions, counters and locks must find.</summary>
public sealed class IslandMissionsSet : Singleton<IslandMissionsSet>
{
    [Authored] private List<LimitedResourceReceiverBase> _resourceReceivers = [];
    [Authored] private List<BaseResourceEmitter> _resourceEmitters = [];

    public IReadOnlyList<LimitedResourceReceiverBase> Receivers => _resourceReceivers;
    public IReadOnlyList<BaseResourceEmitter> ResourceEmitters => _resourceEmitters;

    public List<LimitedResourceReceiverBase> GetResourceReceiversByName(string productId) => _resourceReceivers.FindAll(receiver => receiver.ProductId == productId);

    public List<LimitedResourceReceiverBase> GetResourceReceiversFrom(IReadOnlyList<string> productIds) =>
        productIds.Count == 0 ? [] : _resourceReceivers.FindAll(receiver => productIds.Contains(receiver.ProductId));
}

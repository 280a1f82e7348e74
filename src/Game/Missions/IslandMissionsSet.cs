namespace Tidemark.Game;

/// <summary>Everything of an island that missions, counters and locks must find.</summary>
public sealed class IslandMissionsSet : Singleton<IslandMissionsSet>
{
    [Authored] private List<LimitedResourceReceiverBase> _resourceReceivers = [];
    [Authored] private List<BaseResourceEmitter> _resourceEmitters = [];
    [Authored] private List<ResourceMine> _mines = [];
    [Authored] private List<SpecialResourceMine> _specialMines = [];
    [Authored] private List<BaseProcessingFactory> _factories = [];

    public IReadOnlyList<LimitedResourceReceiverBase> Receivers => _resourceReceivers;
    public IReadOnlyList<BaseResourceEmitter> ResourceEmitters => _resourceEmitters;
    public IReadOnlyList<ResourceMine> Mines => _mines;
    public IReadOnlyList<SpecialResourceMine> SpecialMines => _specialMines;
    public IReadOnlyList<BaseProcessingFactory> Factories => _factories;

    public List<LimitedResourceReceiverBase> GetResourceReceiversByName(string productId) => _resourceReceivers.FindAll(receiver => receiver.ProductId == productId);

    public List<LimitedResourceReceiverBase> GetResourceReceiversFrom(IReadOnlyList<string> productIds) =>
        productIds.Count == 0 ? [] : _resourceReceivers.FindAll(receiver => productIds.Contains(receiver.ProductId));
}

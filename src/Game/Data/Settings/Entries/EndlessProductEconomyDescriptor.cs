namespace Tidemark.Game;

/// <summary>A product that can be bought again and again. Its price can rise with each purchase.</summary>
public sealed class EndlessProductEconomyDescriptor : ProductEconomyDescriptor
{
    [Authored] private List<ProductEconomyDescriptorProgress> _priceProgress = [];
    [Authored] private ProductEconomyDescriptorProgress _endlessAdditionalProgress = new();
    [Authored] private ProductEconomyDescriptorProgress _endlessMultiplierProgress = new();
    [Authored] private bool _endlessProgress;

    /// <param name="level">The purchases so far, less one: -1 gives the plain price.</param>
    public List<GameSettings.ResourceSet> GetPrice(int level)
    {
        if (level < 0 || _priceProgress.Count == 0)
            return [.. Price];

        var beyond = level - _priceProgress.Count;
        var progress = _priceProgress[Math.Min(level, _priceProgress.Count - 1)];
        return [.. Price.Select(part => progress.Find(part.Type) is not { } added ? part
            : GameSettings.ResourceSet.Create(part.Type, part.Count + (_endlessProgress && beyond >= 0 ? GetEndlessPart(part.Type, beyond) : added.Count)))];
    }

    private int GetEndlessPart(ResourceType type, int beyond) =>
        (_endlessAdditionalProgress.Find(type)?.Count ?? 0) + (_endlessMultiplierProgress.Find(type)?.Count ?? 0) * beyond;
}

namespace Tidemark.Game;

/// <summary>The part of the store with all packs of one kind of money.</summary>
public sealed class ProductsGroup : Component
{
    [Authored] private Transform _contentRoot = null!;
    [Authored] private StoreScreenProduct _template = null!;
    [Authored] private List<Sprite> _icons = [];        // from a small pile to a large one

    /// <param name="packs">The packs; an empty list hides the group.</param>
    /// <param name="source">What opened the store.</param>
    /// <param name="flareDelay">Seconds by which all cards shine later.</param>
    public void Fill(IReadOnlyList<IAPStoreCoinSettings> packs, string source, float flareDelay)
    {
        SceneObject.SetActive(packs.Count > 0);
        for (var i = 0; i < packs.Count; i++)
            Make(packs, i, source, flareDelay, _contentRoot);
    }

    public StoreScreenProduct Make(IReadOnlyList<IAPStoreCoinSettings> packs, int index, string source, float flareDelay, Transform parent)
    {
        var card = World.Instantiate(_template, parent);
        var icon = _icons.Count == 0 ? null : _icons[Math.Min(index, _icons.Count - 1)];
        // The cards shine one after another. If there are many, only the larger packs do.
        card.Initialize(packs[index], source, icon, (index + index % 3) * 0.5f + flareDelay, packs.Count < 4 || index >= 3);
        return card;
    }
}

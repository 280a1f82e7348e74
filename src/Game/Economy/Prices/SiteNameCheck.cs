namespace Tidemark.Game;

/// <summary>A product needs a name if its price card has a heading. Land needs none, as there is a common name for all land.</summary>
internal sealed class SiteNameCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        var headed = content.Trees.SelectMany(tree => tree.Root.GetComponentsInChildren<SiteName>(includeInactive: true))
            .Select(name => name.GetComponentInParent<LimitedResourceReceiverBase>(includeInactive: true)?.ProductId).ToHashSet();
        return TextNames.FindMissing(content, content.ValuesOf<ProductEconomyDescriptor>("id")
            .Where(product => headed.Contains(product.Text) && !product.Text.Contains(ResourceStorage.CellMask, StringComparison.Ordinal))
            .Select(product => (product, SiteName.KeyOf(product.Text))));
    }
}

namespace Tidemark.Game;

/// <summary>The price card of a mine has a heading.</summary>
internal sealed class SiteNameCheck : IContentCheck
{
    public IEnumerable<ContentError> FindMistakes(WrittenContent content) => TextNames.FindMissing(content,
        content.ValuesOf<ProductEconomyDescriptor>("id").Where(product => product.Text.EndsWith("Mine", StringComparison.Ordinal)).Select(mine => (mine, SiteName.KeyOf(mine.Text))));
}
